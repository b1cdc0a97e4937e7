/*
 * Lays out the children that take part in a line, one axis at a time. WishAlong reports what the
 * group needs on an axis, adding up the children's wishes along the line and taking the largest
 * across it. Place then hands out the room that the box really got, through PlaceAlong or
 * PlaceAcross. Both directions read wishes through WishOf, so measuring and placing agree on them.
 */
namespace Engine;

/// <summary>Children one after the other along an axis.</summary>
public abstract class LineGroup : LayoutGroup
{
    /// <summary>
    /// The axis of the line as an index, 0 or 1; PlaceAcross relies on that when it takes 1 -
    /// along.
    /// </summary>
    readonly int along;

    private protected LineGroup(int along) => this.along = along;

    private protected override Wish WishAlong(int axis)
    {
        var (min, preferred, flexible) = (0f, 0f, 0f);
        for (var i = 0; i < Object.Children.Count; i++)
        {
            if (!TakesPart(Object.Children[i])) continue;
            var wish = WishOf(Object.Children[i], axis);
            if (axis == along) (min, preferred, flexible) = (min + wish.Min, preferred + wish.Preferred, flexible + wish.Flexible);
            else (min, preferred, flexible) = (MathF.Max(min, wish.Min), MathF.Max(preferred, wish.Preferred), MathF.Max(flexible, wish.Flexible));
        }

        var rest = PaddingOf(axis) + (axis == along ? Gaps : 0);
        // Flexible is a weight and not a length, so padding and gaps are not added to it.
        return new(min + rest, preferred + rest, flexible);
    }

    internal override void Place(int axis)
    {
        if (axis == along) PlaceAlong(Object.Box.Rect);
        else PlaceAcross(Object.Box.Rect);
    }

    /// <summary>
    /// Three parts with a gap of 10 need 20; the maximum keeps an empty group from getting a
    /// negative length.
    /// </summary>
    float Gaps => Gap[along] * Math.Max(0, PartCount - 1);

    void PlaceAlong(Rect rect)
    {
        var room = rect.Size[along] - PaddingOf(along) - Gaps;
        var (min, preferred, flexible) = (0f, 0f, 0f);
        for (var i = 0; i < Object.Children.Count; i++)
        {
            if (!TakesPart(Object.Children[i])) continue;
            var wish = WishOf(Object.Children[i], along);
            (min, preferred, flexible) = (min + wish.Min, preferred + wish.Preferred, flexible + wish.Flexible);
        }

        // How far all children grow from Min towards Preferred. With sums of 100 and 200, a room
        // of 150 gives 0.5; with less than 100 it is 0, and the children keep Min and run over.
        var part = preferred > min ? Math.Clamp((room - min) / (preferred - min), 0, 1) : 1;
        // Room left beyond Preferred, per unit of Flexible: 300 of room, 200 preferred and a
        // flexible sum of 2 give 50 each.
        var share = flexible > 0 ? MathF.Max(0, room - preferred) / flexible : 0;
        var length = min + (preferred - min) * part + flexible * share;
        var start = StartOf(rect, along, length + Gaps);
        for (var i = 0; i < Object.Children.Count; i++)
        {
            if (!TakesPart(Object.Children[i])) continue;
            var wish = WishOf(Object.Children[i], along);
            var size = wish.Min + (wish.Preferred - wish.Min) * part + wish.Flexible * share;
            Put(Object.Children[i], rect, along, start, size);
            start += size + Gap[along];
        }
    }

    void PlaceAcross(Rect rect)
    {
        var axis = 1 - along;
        var room = rect.Size[axis] - PaddingOf(axis);
        for (var i = 0; i < Object.Children.Count; i++)
        {
            if (!TakesPart(Object.Children[i])) continue;
            var wish = WishOf(Object.Children[i], axis);
            // A flexible child fills the room, others stop at Preferred; neither goes below Min.
            // Math.Clamp throws if Min is greater than Preferred.
            var size = wish.Flexible > 0 ? MathF.Max(room, wish.Min) : Math.Clamp(room, wish.Min, wish.Preferred);
            Put(Object.Children[i], rect, axis, StartOf(rect, axis, size), size);
        }
    }

    Wish WishOf(SceneObject child, int axis) => SizesChildren ? Wish.Of(child, axis) : Wish.OwnSize(child, axis);
}
