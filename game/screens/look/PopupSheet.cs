using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>A sheet of paper with its title on a ribbon, over a dimmed background. Its animator opens and closes it.</summary>
public class PopupSheet : Component
{
    /// <summary>What the picture of the paper has around the paper itself.</summary>
    const float ShadowMargin = 20;

    const float RibbonHeight = 165;

    static readonly Clip<PopupSheet> Appear = new("Appear", 0.28f)
    {
        Tracks =
        [
            new((frame, alpha) => frame.BackgroundFade.Alpha = alpha, Curve.Smooth(0, 1, 0.2f)),
            new((frame, alpha) => frame.paperFade.Alpha = alpha, Curve.Smooth(0, 1, 0.1f)),
            new((frame, scale) => frame.Paper.Scale = new(scale), new Curve(new(0, 0.85f, 0, 1.4f), new(0.2f, 1.025f), new(0.28f, 1))),
            new((frame, y) => frame.ribbon.Box.Position = new(0, y), new Curve(new(0.12f, 60), new(0.24f, -6), new(0.28f, 0))),
        ],
    };

    static readonly Clip<PopupSheet> Vanish = new("Vanish", 0.16f)
    {
        Tracks =
        [
            new((frame, alpha) => frame.BackgroundFade.Alpha = alpha, Curve.Smooth(1, 0, 0.16f)),
            new((frame, alpha) => frame.paperFade.Alpha = alpha, Curve.Smooth(1, 0, 0.16f)),
            new((frame, scale) => frame.Paper.Scale = new(scale), Curve.Smooth(1, 0.92f, 0.16f)),
        ],
    };

    static readonly StateGraph<PopupSheet> Graph = new()
    {
        States = [new("Hidden"), new("Open") { Clip = Appear, Next = "Idle" }, new("Idle"), new("Close") { Clip = Vanish, Next = "Off" }, new("Off")],
        Transitions = [new("Open") { From = "Hidden", On = "Open" }, new("Close") { On = "Close" }],
    };

    readonly UiGroup paperFade = new() { FadesAsOne = true };
    SceneObject ribbon = null!;

    /// <summary>Of all that lies behind the paper.</summary>
    public UiGroup BackgroundFade { get; init; } = new();

    /// <summary>Between the dimmed background and the paper.</summary>
    public SceneObject Behind { get; } = new("Behind") { Box = { Anchors = Anchors.Fill } };

    /// <summary>Of the paper.</summary>
    public float Height { get => Paper.Box.Size.Y; set => Paper.Box.Size = Paper.Box.Size with { Y = value }; }

    protected SceneObject Paper { get; private set; } = null!;

    /// <summary>The words on the ribbon.</summary>
    public static SceneObject Title(string? term, Label? label = null) =>
        Texts.Place(label ?? Texts.Title(), term, Anchors.Fill, new(-250, -60), new(0, 16));

    /// <summary>The whole tree. Without a way to close it has no cross.</summary>
    /// <param name="owner">Whoever opens and closes it.</param>
    public SceneObject BuildTree(Component owner, Vector2 paperSize, SceneObject title, Action? close, params SceneObject[] content)
    {
        ribbon = new("Ribbon")
        {
            Box = { Anchors = Anchors.MiddleAt(0.5f, 1), Size = new(790, RibbonHeight) },
            Components = [new Image { Sprite = Art.Ribbon }],
            Children = [title],
        };
        var cross = close == null ? [] : new[] { Pieces.RoundButton("Close", ButtonStyle.Coral, 112, Art.Close, close).At(Anchors.MiddleAt(1, 1), -38, -36) };
        Paper = new("Paper")
        {
            Box = { Size = paperSize },
            Components = [paperFade],
            Children =
            [
                new("Ground") { Box = { Anchors = Anchors.Fill, Size = new(2 * ShadowMargin) }, Components = [new Image { Sprite = Art.Panel }, new HitArea()] },
                .. content,
                ribbon,
                .. cross,
            ],
        };
        return new(owner.GetType().Name)
        {
            Box = { Anchors = Anchors.Fill },
            Components = [owner, this, new Animator(Graph)],
            Children =
            [
                new("Background") { Box = { Anchors = Anchors.Fill }, Components = [BackgroundFade, new HitArea()], Children = [Behind] },
                new("Sheet") { Box = { Anchors = Anchors.Fill }, Children = [Paper] },
            ],
        };
    }

    /// <summary>Levels in which four tiles match have a colour of their own.</summary>
    public void UseRibbonOf(string? levelType)
    {
        if (levelType == LevelType.Match4) UseRibbon(Art.BlueRibbon, Inks.Blue);
    }

    public void UseRibbon(Sprite sprite, Color line)
    {
        ribbon.Get<Image>()!.Sprite = sprite;
        foreach (var label in ribbon.Below<Label>()) label.Outline = new(line);
    }
}
