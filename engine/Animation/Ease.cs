/*
 * Names the curves that Easing.At computes; Unset is what a tween has until it is given one.
 */
namespace Engine;

public enum Ease
{
    /// <summary>As <see cref="OutQuad"/>.</summary>
    Unset,
    Linear,
    InQuad, OutQuad, InOutQuad,
    InCubic, OutCubic, InOutCubic,
    InQuart, OutQuart, InOutQuart,
    InQuint, OutQuint, InOutQuint,
    InCirc, OutCirc, InOutCirc,
    InBack, OutBack, InOutBack,
    InBounce, OutBounce, InOutBounce,
}
