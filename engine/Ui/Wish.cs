namespace Engine;

/// <summary>How long an object wants to be along one axis (0: x, 1: y).</summary>
readonly record struct Wish(float Min, float Preferred, float Flexible = 0)
{
    public static Wish Of(SceneObject o, int axis)
    {
        var wish = default(Wish);
        var isKnown = false;
        LayoutSize? set = null;
        for (var i = 0; i < o.Components.Count; i++)
        {
            if (o.Components[i] is not { Enabled: true } component) continue;
            if (component is LayoutSize size)
            {
                set = size;
                continue;
            }

            Wish? other = component switch
            {
                LayoutGroup group => group.Wish,
                ILayoutSize content => new(content.Min[axis], content.Preferred[axis], content.Flexible[axis]),
                _ => null,
            };
            if (other is not { } found) continue;
            isKnown = true;
            wish = new(MathF.Max(wish.Min, found.Min), MathF.Max(wish.Preferred, found.Preferred), MathF.Max(wish.Flexible, found.Flexible));
        }

        if (set != null)
        {
            // What is set holds over the content; what is 0 is not set.
            var (min, preferred, flexible) = (set.Min[axis], set.Preferred[axis], set.Flexible[axis]);
            isKnown |= min > 0 || preferred > 0 || flexible > 0;
            wish = new(min > 0 ? min : wish.Min, preferred > 0 ? preferred : wish.Preferred, flexible > 0 ? flexible : wish.Flexible);
        }

        if (!isKnown) return Fixed(o.Box.Rect.Size[axis]);
        return wish with { Preferred = MathF.Max(wish.Min, wish.Preferred) };
    }

    /// <summary>The object's own size, or that of its content when it fits itself to it.</summary>
    public static Wish OwnSize(SceneObject o, int axis) =>
        Fixed(o.Get<FitToContent>() is { } fit && fit.Fits(axis) ? Of(o, axis).Preferred : o.Box.Rect.Size[axis]);

    static Wish Fixed(float size) => new(size, size);
}
