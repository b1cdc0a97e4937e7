using System.Numerics;
using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>A sheet of paper with its title on a ribbon, over a dimmed background.</summary>
public sealed class PopupFrame : Component
{
    /// <summary>What the picture of the paper has around the paper itself.</summary>
    const float ShadowMargin = 20;

    const float RibbonHeight = 165;
    const float SwapSeconds = 0.16f;

    static readonly Clip<PopupFrame> Appear = new("Appear", 0.28f)
    {
        Tracks =
        [
            new((frame, alpha) => frame.dim.Alpha = alpha, Curve.Smooth(0, 1, 0.2f)),
            new((frame, alpha) => frame.group.Alpha = alpha, Curve.Smooth(0, 1, 0.1f)),
            new((frame, scale) => frame.paper.Scale = new(scale), new Curve(new(0, 0.85f, 0, 1.4f), new(0.2f, 1.025f), new(0.28f, 1))),
            new((frame, y) => frame.ribbon.Box.Position = new(0, y), new Curve(new(0.12f, 60), new(0.24f, -6), new(0.28f, 0))),
        ],
    };

    static readonly Clip<PopupFrame> Vanish = new("Vanish", 0.16f)
    {
        Tracks =
        [
            new((frame, alpha) => frame.dim.Alpha = alpha, Curve.Smooth(1, 0, 0.16f)),
            new((frame, alpha) => frame.group.Alpha = alpha, Curve.Smooth(1, 0, 0.16f)),
            new((frame, scale) => frame.paper.Scale = new(scale), Curve.Smooth(1, 0.92f, 0.16f)),
        ],
    };

    static readonly StateGraph<PopupFrame> Graph = new()
    {
        States = [new("Hidden"), new("Open") { Clip = Appear, Next = "Idle" }, new("Idle"), new("Close") { Clip = Vanish, Next = "Off" }, new("Off")],
        Transitions = [new("Open") { From = "Hidden", On = "Open" }, new("Close") { On = "Close" }],
    };

    readonly UiGroup sheet = new();
    readonly Image dimmed = new() { Color = Inks.Dim };
    UIScreenWithoutIntent screen = null!;
    bool isCovered;
    UiGroup dim = null!;
    UiGroup group = null!;
    SceneObject paper = null!;
    SceneObject ribbon = null!;

    /// <summary>The whole tree of a popup. Without a way to close it has no cross.</summary>
    public static SceneObject Build(UIScreenWithoutIntent screen, Vector2 paperSize, SceneObject title, Action? close, params SceneObject[] content)
    {
        screen.Transparent = true;
        var frame = new PopupFrame { screen = screen, dim = new(), group = new() };
        frame.ribbon = new("Ribbon")
        {
            Box = { Anchors = new(new(0.5f, 1), new(0.5f, 1), new(0.5f)), Size = new(790, RibbonHeight) },
            Components = [new Image { Sprite = Art.Ribbon }],
            Children = [title],
        };
        var cross = close == null ? [] : new[] { Pieces.RoundButton("Close", ButtonStyle.Coral, 112, Art.Close, close).At(new(Vector2.One, Vector2.One, new(0.5f)), -38, -36) };
        frame.paper = new("Paper")
        {
            Box = { Size = paperSize },
            Components = [frame.group],
            Children =
            [
                new("Ground") { Box = { Anchors = Anchors.Fill, Size = new(2 * ShadowMargin) }, Components = [new Image { Sprite = Art.Panel }, new HitArea()] },
                .. content,
                frame.ribbon,
                .. cross,
            ],
        };
        return new(screen.GetType().Name)
        {
            Box = { Anchors = Anchors.Fill },
            Components = [screen, frame, new Animator(Graph)],
            Children =
            [
                new("Dim") { Box = { Anchors = Anchors.Fill }, Components = [frame.dim, frame.dimmed, new HitArea()] },
                new("Sheet") { Box = { Anchors = Anchors.Fill }, Components = [frame.sheet], Children = [frame.paper] },
            ],
        };
    }

    /// <summary>Popups over each other share the dimmed background of the lowest one.</summary>
    protected override void OnStarted() => dimmed.Enabled = screen.Navigation.Stack.FirstOrDefault(it => it.Object.Get<PopupFrame>() != null) == screen;

    /// <summary>Makes way for a screen above it, and is back as soon as that one begins to close.</summary>
    protected override void OnFrame(float delta)
    {
        var stack = screen.Navigation.Stack;
        var isCoveredNow = stack.Contains(screen) && stack[^1] != screen;
        if (isCoveredNow == isCovered) return;
        isCovered = isCoveredNow;
        Tween.KillAll(sheet);
        sheet.FadeTo(isCovered ? 0 : 1, SwapSeconds);
    }

    /// <summary>A popup that only has something to say.</summary>
    public static SceneObject BuildNotice(UIScreenWithoutIntent screen, string title, string text, out LocalisedLabel message)
    {
        var sentence = Texts.Place(Texts.Sentence(42), text, Anchors.Top, new(760, 230), new(0, -140));
        message = sentence.Get<LocalisedLabel>()!;
        return Build(screen, new(960, 640), Title(title), null,
            sentence,
            Pieces.TextButton(ButtonStyle.Green, new(480, 160), 64, "button/ok", screen.Close).At(Anchors.Bottom, 0, 80));
    }

    /// <summary>The words on the ribbon.</summary>
    public static SceneObject Title(string? term, Label? label = null) =>
        Texts.Place(label ?? Texts.Title(), term, Anchors.Fill, new(-250, -60), new(0, 16));
}
