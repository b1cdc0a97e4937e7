/*
 * Fades a UiGroup by tweening its Alpha to a target value.
 */
namespace Engine;

public static class UiGroupTweens
{
    public static Tween FadeTo(this UiGroup group, float alpha, float seconds) =>
        Tween.To(group, () => group.Alpha, value => group.Alpha = value, alpha, seconds);
}
