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

    /// <summary>How far the crown reaches down behind the paper.</summary>
    const float CrownHidden = 30;

    const float SwapSeconds = 0.16f;

    static readonly Clip<PopupFrame> Appear = new("Appear", 0.28f)
    {
        Tracks =
        [
            new((frame, alpha) => frame.backgroundFade.Alpha = alpha, Curve.Smooth(0, 1, 0.2f)),
            new((frame, alpha) => frame.paperFade.Alpha = alpha, Curve.Smooth(0, 1, 0.1f)),
            new((frame, scale) => frame.paper.Scale = new(scale), new Curve(new(0, 0.85f, 0, 1.4f), new(0.2f, 1.025f), new(0.28f, 1))),
            new((frame, y) => frame.ribbon.Box.Position = new(0, y), new Curve(new(0.12f, 60), new(0.24f, -6), new(0.28f, 0))),
        ],
    };

    static readonly Clip<PopupFrame> Vanish = new("Vanish", 0.16f)
    {
        Tracks =
        [
            new((frame, alpha) => frame.backgroundFade.Alpha = alpha, Curve.Smooth(1, 0, 0.16f)),
            new((frame, alpha) => frame.paperFade.Alpha = alpha, Curve.Smooth(1, 0, 0.16f)),
            new((frame, scale) => frame.paper.Scale = new(scale), Curve.Smooth(1, 0.92f, 0.16f)),
        ],
    };

    static readonly StateGraph<PopupFrame> Graph = new()
    {
        States = [new("Hidden"), new("Open") { Clip = Appear, Next = "Idle" }, new("Idle"), new("Close") { Clip = Vanish, Next = "Off" }, new("Off")],
        Transitions = [new("Open") { From = "Hidden", On = "Open" }, new("Close") { On = "Close" }],
    };

    readonly UiGroup backgroundFade = new();
    /// <summary>Two, since a popup can be covered while it is still appearing.</summary>
    readonly UiGroup paperFade = new();
    readonly UiGroup coveredFade = new();

    UIScreenWithoutIntent screen = null!;
    SceneObject paper = null!;
    SceneObject ribbon = null!;
    bool isCovered;

    public required Backdrop Backdrop { get; init; }

    /// <summary>Between the dimmed background and the paper.</summary>
    public SceneObject Behind { get; } = new("Behind") { Box = { Anchors = Anchors.Fill } };

    /// <summary>Of the paper.</summary>
    public float Height { get => paper.Box.Size.Y; set => paper.Box.Size = paper.Box.Size with { Y = value }; }

    /// <summary>The whole tree of a popup. Without a way to close it has no cross.</summary>
    public static SceneObject Build(UIScreenWithoutIntent screen, Vector2 paperSize, SceneObject title, Action? close, params SceneObject[] content)
    {
        screen.Transparent = true;
        var frame = new PopupFrame { screen = screen, Backdrop = new(screen) };
        frame.ribbon = new("Ribbon")
        {
            Box = { Anchors = Anchors.MiddleAt(0.5f, 1), Size = new(790, RibbonHeight) },
            Components = [new Image { Sprite = Art.Ribbon }],
            Children = [title],
        };
        var cross = close == null ? [] : new[] { Pieces.RoundButton("Close", ButtonStyle.Coral, 112, Art.Close, close).At(Anchors.MiddleAt(1, 1), -38, -36) };
        frame.paper = new("Paper")
        {
            Box = { Size = paperSize },
            Components = [frame.paperFade],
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
                frame.Backdrop.Object,
                new("Background") { Box = { Anchors = Anchors.Fill }, Components = [frame.backgroundFade, new HitArea()], Children = [frame.Behind] },
                new("Sheet") { Box = { Anchors = Anchors.Fill }, Components = [frame.coveredFade], Children = [frame.paper] },
            ],
        };
    }

    /// <summary>A popup that only has something to say.</summary>
    public static SceneObject BuildNotice(UIScreenWithoutIntent screen, string title, LocalisedLabel message) =>
        Build(screen, new(960, 640), Title(title), null,
            new("Message") { Box = { Anchors = Anchors.Top, Size = new(760, 230), Position = new(0, -140) }, Components = [Texts.Sentence(42), message] },
            Pieces.TextButton(ButtonStyle.Green, new(480, 160), 64, "button/ok", screen.Close).At(Anchors.Bottom, 0, 80));

    /// <summary>The words on the ribbon.</summary>
    public static SceneObject Title(string? term, Label? label = null) =>
        Texts.Place(label ?? Texts.Title(), term, Anchors.Fill, new(-250, -60), new(0, 16));

    /// <summary>The colour of levels in which four tiles match.</summary>
    public void UseBlueRibbon() => UseRibbon(Art.BlueRibbon, Inks.Blue);

    public void UseRibbon(Sprite sprite, Color line)
    {
        ribbon.Get<Image>()!.Sprite = sprite;
        foreach (var label in ribbon.Below<Label>()) label.Outline = new(line);
    }

    /// <summary>Lets something look out behind the upper edge of the paper, and as wide as it.</summary>
    public void AddCrown(Sprite sprite)
    {
        var crown = new SceneObject("Crown")
        {
            Box = { Anchors = Anchors.MiddleAt(0.5f, 1), Pivot = new(0.5f, 0), Size = sprite.Size, Position = new(0, -CrownHidden) },
            Components = [new Image { Sprite = sprite }],
        };
        paper.Add(crown);
        crown.Index = 0;
    }

    /// <summary>Makes way for a screen above it, and is back as soon as that one begins to close.</summary>
    protected override void OnFrame(float delta)
    {
        var stack = screen.Navigation.Stack;
        var isCoveredNow = stack.Contains(screen) && stack[^1] != screen;
        if (isCoveredNow == isCovered) return;
        isCovered = isCoveredNow;
        Tween.KillAll(coveredFade);
        coveredFade.FadeTo(isCovered ? 0 : 1, SwapSeconds);
    }
}
