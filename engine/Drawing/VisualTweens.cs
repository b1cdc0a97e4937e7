/*
 * Starts tweens that read a visual's colour and write it back through its property, so every step
 * passes the setter that decides about a rebuild.
 */
namespace Engine;

public static class VisualTweens
{
    public static Tween FadeTo(this Visual visual, float alpha, float seconds) =>
        Tween.To(visual, () => visual.Color.A, value => visual.Color = visual.Color.WithAlpha(value), alpha, seconds);

    public static Tween ColorTo(this Visual visual, Color color, float seconds) =>
        Tween.To(visual, () => visual.Color, value => visual.Color = value, color, seconds);
}
