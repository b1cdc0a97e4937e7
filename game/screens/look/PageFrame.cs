using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>A page over the whole screen. It slides in, and what was there before shows through while it does.</summary>
public sealed class PageFrame : Component
{
    static readonly Clip<PageFrame> Opening = new("Opening", 0.2f)
    {
        Tracks =
        [
            new((frame, alpha) => frame.all.Alpha = alpha, Curve.Smooth(0, 1, 0.12f)),
            new((frame, y) => frame.page.Box.Position = new(0, y), Curve.Smooth(-90, 0, 0.2f)),
        ],
    };

    static readonly Clip<PageFrame> Closing = new("Closing", 0.16f)
    {
        Tracks =
        [
            new((frame, alpha) => frame.all.Alpha = alpha, Curve.Smooth(1, 0, 0.16f)),
            new((frame, y) => frame.page.Box.Position = new(0, y), Curve.Smooth(0, -90, 0.16f)),
        ],
    };

    static readonly StateGraph<PageFrame> Graph = new()
    {
        States = [new("Hidden"), new("Open") { Clip = Opening, Next = "Idle" }, new("Idle"), new("Close") { Clip = Closing, Next = "Off" }, new("Off")],
        Transitions = [new("Open") { From = "Hidden", On = "Open" }, new("Close") { On = "Close" }],
    };

    readonly UiGroup all = new() { Alpha = 0 };
    SceneObject page = null!;

    /// <summary>The whole tree of a screen.</summary>
    /// <param name="ground">Covers all that is behind.</param>
    /// <param name="page">Slides over the ground.</param>
    /// <param name="front">Stays in its place.</param>
    public static SceneObject Build(UIScreenWithoutIntent screen, Image ground, SceneObject page, params SceneObject[] front)
    {
        screen.Transparent = true;
        (ground.Fit, ground.FillsWindow) = (ImageFit.Cover, true);
        var frame = new PageFrame();
        return new(screen.GetType().Name)
        {
            Box = { Anchors = Anchors.Fill },
            Components = [screen, frame, frame.all, new Animator(Graph)],
            Children =
            [
                new("Ground") { Box = { Anchors = Anchors.Fill }, Components = [ground, new HitArea()] },
                frame.page = new("Page") { Box = { Anchors = Anchors.Fill }, Children = [page] },
                .. front,
            ],
        };
    }
}
