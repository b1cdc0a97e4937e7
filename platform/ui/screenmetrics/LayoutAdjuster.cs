/*
 * Sets one property of its box, named by Changes, to a layout that depends on the screen.
 * OnCreated records the box as it was made; OnStarted subscribes to ScreenManager2 and applies the
 * current data at once. On each change Holds decides between Target and the recorded layout, By
 * may bring in a safe area, and Apply writes the result. Results are absolute values built from
 * these layouts, so repeated runs don't add up.
 */
using System.Numerics;
using Engine;

namespace Halvark.UI;

/// <summary>Lays its box out anew on some kinds of screens.</summary>
public sealed class LayoutAdjuster : Component
{
    /// <summary>
    /// Recorded once, before this component changes the box; later results depend on it staying
    /// untouched.
    /// </summary>
    Layout original = null!;
    /// <summary>
    /// Kept so that OnDestroyed unsubscribes from the very instance that OnStarted subscribed to.
    /// </summary>
    ScreenManager2? manager;

    /// <summary>One that holds is enough.</summary>
    [Flags]
    public enum Condition
    {
        /// <summary>
        /// Holds on each screen, as the end of Holds shows.
        /// </summary>
        None = 0,
        DeviceHasTopSafeArea = 1,
        DeviceHasBottomSafeArea = 2,
        DeviceIsPortrait = 4,
        DeviceIsNarrow = 8,
        DeviceIsLandscape = 16,
        DeviceIsIphoneWithTopNotch = 32,
        DeviceIs43AspectRatio = 64,
    }

    public enum Property
    {
        AnchoredPosition,
        Padding,
        WidthAndHeight,
        PreferredWidth,
    }

    public enum Value
    {
        Custom,
        TopSafeArea,
        BottomSafeArea,
    }

    public Condition When { get; init; }

    public required Property Changes { get; init; }

    /// <summary>Whether the target is taken as it stands, or a hidden part of the screen counts.</summary>
    public Value By { get; init; }

    /// <summary>While the condition holds; else the box is as it was made.</summary>
    public Layout Target { get; init; } = new();

    protected override void OnCreated()
    {
        var box = Object.Box;
        // Offsets point right and up, while Padding counts inwards, so OffsetMax changes its sign:
        // (-10, -20) becomes Right 10 and Top 20. Apply turns it back.
        original = new()
        {
            AnchoredPosition = box.Position,
            Padding = new(box.OffsetMin.X, box.OffsetMin.Y, -box.OffsetMax.X, -box.OffsetMax.Y),
            SizeDelta = box.Size,
            PreferredWidth = Object.Get<LayoutSize>()?.Preferred.X ?? 0,
        };
    }

    protected override void OnStarted()
    {
        manager = ScreenManager2.Instance;
        // Without a manager the box stays as it was made.
        if (manager == null) return;
        manager.ScreenChanged += OnScreenChanged;
        // The manager may have raised its first event before this subscription, so the current
        // data is applied directly.
        OnScreenChanged(manager, manager.CurrentScreenData);
    }

    protected override void OnDestroyed()
    {
        if (manager != null) manager.ScreenChanged -= OnScreenChanged;
    }

    void OnScreenChanged(ScreenManager2 sender, ScreenManager2.ScreenData screen)
    {
        if (!Enabled) return;
        var selected = Holds(screen) ? Target : original;
        // The padding comes off only above the threshold: with threshold 10 and padding 8, an
        // inset of 44 gives 36, while one of 5 stays 5.
        var top = screen.TopSafeArea - (screen.TopSafeArea > screen.TopSafeAreaThreshold ? screen.TopSafeAreaPadding : 0);
        var bottom = screen.BottomSafeAreaUIScale - (screen.BottomSafeArea > screen.BottomSafeAreaThreshold ? screen.BottomSafeAreaPadding : 0);
        // With a safe area only Padding starts from the selected layout; position and size start
        // from the original, and PreferredWidth is the inset alone.
        Apply(By switch
        {
            Value.TopSafeArea => new()
            {
                AnchoredPosition = original.AnchoredPosition - new Vector2(0, top),
                Padding = selected.Padding with { Top = selected.Padding.Top + top },
                SizeDelta = original.SizeDelta - new Vector2(0, top),
                PreferredWidth = top,
            },
            Value.BottomSafeArea => new()
            {
                AnchoredPosition = original.AnchoredPosition + new Vector2(0, bottom),
                Padding = selected.Padding with { Bottom = selected.Padding.Bottom + bottom },
                SizeDelta = original.SizeDelta + new Vector2(0, bottom),
                PreferredWidth = bottom,
            },
            _ => selected,
        });
    }

    /// <summary>
    /// The flags are joined by "or": DeviceIsPortrait with DeviceIsNarrow holds on a portrait
    /// screen that isn't narrow.
    /// </summary>
    bool Holds(ScreenManager2.ScreenData screen)
    {
        ReadOnlySpan<(Condition Condition, bool Holds)> tests =
        [
            (Condition.DeviceIsIphoneWithTopNotch, screen.IsIphoneWithTopNotch && screen.TopSafeArea > 0),
            (Condition.DeviceHasTopSafeArea, screen.TopSafeArea > 0),
            (Condition.DeviceHasBottomSafeArea, screen.BottomSafeArea > 0),
            (Condition.DeviceIsPortrait, screen.IsPortrait),
            (Condition.DeviceIsNarrow, screen.IsNarrowDevice),
            (Condition.DeviceIsLandscape, !screen.IsPortrait),
            (Condition.DeviceIs43AspectRatio, screen.Is43AspectRatio),
        ];
        foreach (var (condition, holds) in tests)
        {
            if (When.HasFlag(condition) && holds) return true;
        }

        // Reached when no chosen flag holds; None has no flag to test, so it counts as true.
        return When == Condition.None;
    }

    void Apply(Layout layout)
    {
        var box = Object.Box;
        switch (Changes)
        {
            case Property.AnchoredPosition:
                box.Position = layout.AnchoredPosition;
                break;
            case Property.Padding:
                box.OffsetMin = new(layout.Padding.Left, layout.Padding.Bottom);
                box.OffsetMax = new(-layout.Padding.Right, -layout.Padding.Top);
                break;
            case Property.WidthAndHeight:
                box.Size = layout.SizeDelta;
                break;
            // Replaces the width and keeps the preferred height; without a LayoutSize nothing is
            // written.
            case Property.PreferredWidth when Object.Get<LayoutSize>() is { } size:
                size.Preferred = size.Preferred with { X = layout.PreferredWidth };
                break;
        }
    }

    public sealed record Layout
    {
        public Vector2 AnchoredPosition { get; init; }

        /// <summary>From each edge of the parent inwards.</summary>
        public Edges Padding { get; init; }

        public Vector2 SizeDelta { get; init; }

        public float PreferredWidth { get; init; }
    }
}
