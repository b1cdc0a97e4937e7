/*
 * Adds Padding to one measure of the object while the screen hides a part on the chosen Side, and
 * takes it off again afterwards. Apply asks the ScreenManager on each screen change, and
 * UpdateAdjustment calls DoAdjustment only when the answer flips. The changes are relative, so
 * adjustmentEnabled is what keeps the padding from piling up.
 */
using System.Numerics;
using Engine;

namespace Halvark.UI;

/// <summary>Makes room where a notch or the home bar hides a part of the screen.</summary>
public class IPhoneXCheck : ScreenFollower
{
    bool adjustmentEnabled;

    /// <summary>What the padding is added to.</summary>
    public enum Mode
    {
        Position,
        PreferredHeight,
        TopPadding,
        BottomPadding,
        LayoutGroupTopPadding,
        LayoutGroupBottomPadding,
        Height,
        MinHeight,
        Width,
    }

    public enum SafeArea
    {
        Top = 1,
        Bottom = 2,
    }

    public Mode PaddingMode { get; init; }

    /// <summary>The side that must be hidden in part.</summary>
    public SafeArea Side { get; init; } = SafeArea.Top;

    /// <summary>In canvas units.</summary>
    public float Padding { get; init; }

    public void UpdateAdjustment(bool isNeeded)
    {
        // With Padding 40, the calls true, true, false add 40, nothing, and then -40.
        if (isNeeded == adjustmentEnabled) return;
        adjustmentEnabled = isNeeded;
        DoAdjustment(isNeeded ? Padding : -Padding);
    }

    protected override void Apply(ScreenManager screen) => UpdateAdjustment(Side == SafeArea.Top ? screen.HasTopSafeArea() : screen.HasBottomSafeArea());

    /// <summary>
    /// An override gets the signed difference to add, not a total.
    /// </summary>
    protected virtual void DoAdjustment(float paddingOffset)
    {
        if (!Object.HasBox) return;
        var (box, size, group) = (Object.Box, Object.Get<LayoutSize>(), Object.Get<LayoutGroup>());
        switch (PaddingMode)
        {
            case Mode.Position:
                box.Position += new Vector2(0, paddingOffset);
                break;
            case Mode.TopPadding:
                // OffsetMax.Y grows upwards, so a positive Padding raises the top edge and a
                // negative one lowers it.
                box.OffsetMax += new Vector2(0, paddingOffset);
                break;
            case Mode.BottomPadding:
                box.OffsetMin += new Vector2(0, paddingOffset);
                break;
            case Mode.Height:
                box.Size += new Vector2(0, paddingOffset);
                break;
            case Mode.Width:
                box.Size += new Vector2(paddingOffset, 0);
                break;
            // A guarded mode whose component is missing matches no case, and nothing changes.
            case Mode.PreferredHeight when size != null:
                size.Preferred += new Vector2(0, paddingOffset);
                break;
            case Mode.MinHeight when size != null:
                size.Min += new Vector2(0, paddingOffset);
                break;
            case Mode.LayoutGroupTopPadding when group != null:
                // The cast cuts towards zero for both signs, so 10.7 adds 10 and later takes 10
                // off.
                group.Padding = group.Padding with { Top = group.Padding.Top + (int)paddingOffset };
                break;
            case Mode.LayoutGroupBottomPadding when group != null:
                group.Padding = group.Padding with { Bottom = group.Padding.Bottom + (int)paddingOffset };
                break;
        }
    }
}
