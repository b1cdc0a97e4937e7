/*
 * Tests how the screen managers, the scaler, the paddings and the layout adjuster turn the
 * window's size into layout. The constructor hangs a canvas object under the lasting scene root,
 * and xUnit builds a new instance for each case, so no case sees another's window. The tests add
 * components to that object, run frames or call the component directly, then read offsets, the
 * canvas reference or event data.
 */
using System.Numerics;
using Engine;
using Halvark.UI;

namespace Halvark.Tests;

/// <summary>The view has 540 x 960 pixels at 160 dots per inch: 3.4 x 6 inches.</summary>
public sealed class ScreenMetricsTests : IDisposable
{
    readonly TestHost host = new();
    readonly Canvas canvas = new();
    readonly SceneObject root;

    public ScreenMetricsTests()
    {
        host.Frame(0);
        root = new("Canvas") { Components = [canvas] };
        host.App.Scenes.Lasting.Root.Add(root);
    }

    public void Dispose() => host.Dispose();

    [Fact]
    public void A_larger_window_is_measured_anew()
    {
        var manager = new ScreenManager2 { CanvasScaler = canvas, DebugInfo = new() };
        var heard = new List<ScreenManager2.ScreenData>();
        manager.ScreenChanged += (_, data) => heard.Add(data);
        root.Add(manager);
        host.Frame(0.01);
        host.Frame(0.01);
        // Two frames have passed at the old size but gave one event, so the list ends with two
        // entries: one per size.
        host.Resize(1080, 1920);
        host.Frame(0.01);

        Assert.Equal([false, true], heard.Select(data => data.IsTablet));
        // 1080 / 160 is 6.75 inches and 1920 / 160 is 12.
        Assert.Equal((6.75f, 12, 0, 0), (heard[1].ScreenWidthInInches, heard[1].ScreenHeightInInches, heard[1].TopSafeArea, heard[1].BottomSafeArea));
        Assert.True(heard[1] is { IsPortrait: true, IsNarrowDevice: true, Is43AspectRatio: false, IsIphoneWithTopNotch: false });
        Assert.Contains("Is Tablet?: True", manager.DebugInfo!.Text);
    }

    [Fact]
    public void A_wide_screen_gets_its_own_resolution()
    {
        // The diagonal is about 6.9 inches at first and 13.8 after the resize, the width 3.4 and
        // then 6.75, so both limits lie between the two windows.
        var manager = new ScreenManager { MinWidescreenDiagonalInInches = 10, MinScreenWidthForBigBannerInInches = 5 };
        root.Add(manager);
        root.Add(new FlipUiScaler { PhoneReferenceResolution = new(1080, 1920), TabletPortraitReferenceResolution = new(1440, 2560), TabletLandscapeReferenceResolution = new(2560, 1440) });
        host.Frame(0.01);
        Assert.Equal((1920, false), (canvas.Reference.Y, manager.IsWideForBigBanner()));

        host.Resize(1080, 1920);
        host.Frame(0.01);
        host.Frame(0.01);
        Assert.Equal((2560, true), (canvas.Reference.Y, manager.IsWideForBigBanner()));
    }

    [Fact]
    public void The_room_for_a_banner_follows_the_window_and_is_never_added_twice()
    {
        root.Add(new ScreenManager());
        var below = new SceneObject { Box = { Anchors = Anchors.Fill }, Components = [new UIPaddingInPixels { PaddingMode = UIPaddingInPixels.Mode.BottomPadding, SmallBannerPadding = 50 }] };
        root.Add(below);
        host.Frame(0.01);
        // A padding of 50 makes 100 units in the small window and 50 in the doubled one. Adding
        // the new padding to the old would give 150 below.
        Assert.Equal(100, below.Box.OffsetMin.Y, 2);

        host.Resize(1080, 1920);
        host.Frame(0.01);
        host.Frame(0.01);
        Assert.Equal((50, 0), (MathF.Round(below.Box.OffsetMin.Y), below.Box.OffsetMax.Y));
    }

    [Fact]
    public void A_notch_moves_what_it_would_hide_and_only_once()
    {
        var check = new IPhoneXCheck { PaddingMode = IPhoneXCheck.Mode.TopPadding, Padding = -60 };
        var o = new SceneObject { Box = { Anchors = Anchors.Fill }, Components = [check] };
        root.Add(o);
        // The second call must leave -60, not -120, and the call with false must return the offset
        // to zero.
        check.UpdateAdjustment(true);
        check.UpdateAdjustment(true);
        Assert.Equal(new Vector2(0, -60), o.Box.OffsetMax);
        check.UpdateAdjustment(false);
        Assert.Equal(Vector2.Zero, o.Box.OffsetMax);
    }

    /// <summary>
    /// The window is upright, so the third case shows that one of two joined flags is enough.
    /// </summary>
    [Theory]
    [InlineData(LayoutAdjuster.Condition.None, true)]
    [InlineData(LayoutAdjuster.Condition.DeviceIsIphoneWithTopNotch, false)]
    [InlineData(LayoutAdjuster.Condition.DeviceIsLandscape | LayoutAdjuster.Condition.DeviceIsNarrow, true)]
    [InlineData(LayoutAdjuster.Condition.DeviceIs43AspectRatio, false)]
    public void A_layout_changes_where_its_condition_holds(LayoutAdjuster.Condition condition, bool holds)
    {
        root.Add(new ScreenManager2 { CanvasScaler = canvas });
        var adjuster = new LayoutAdjuster { When = condition, Changes = LayoutAdjuster.Property.Padding, Target = new() { Padding = new(1, 2, 3, 4) } };
        var o = new SceneObject { Box = { Anchors = Anchors.Fill }, Components = [adjuster] };
        root.Add(o);
        host.Frame(0.01);
        // The last two paddings are negated, because the upper corner must move inwards to shrink
        // the box.
        Assert.Equal(holds ? (new(1, 2), new(-3, -4)) : default((Vector2, Vector2)), (o.Box.OffsetMin, o.Box.OffsetMax));
    }
}
