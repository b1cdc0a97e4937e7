using System.Numerics;
using Engine;

namespace Halvark.Ads;

/// <summary>Plain pieces of the screens that belong to the adverts and not to a game.</summary>
static class AdPieces
{
    public const float RowWidth = 960;

    public static readonly Color Ground = Color.Parse("#1D2433");
    public static readonly Color Raised = Color.Parse("#3A4763");

    /// <summary>Lies over all that the game shows, and over the <see cref="AdBlocker"/>.</summary>
    public static SceneObject Canvas(string name, int above, Component component, params SceneObject[] children) => new(name)
    {
        Box = { Anchors = Anchors.Fill },
        Components = [new Canvas { Order = AdBlocker.Order + above }, component],
        Children = [.. children],
    };

    public static SceneObject Text(Label label, float size) => new("Text")
    {
        Box = { Anchors = Anchors.Fill },
        Components = [Styled(label, size)],
    };

    /// <summary>A line of a list.</summary>
    public static SceneObject Line(Label label) => new("Line")
    {
        Components = [new LayoutSize { Preferred = new(RowWidth, 44) }, Styled(label, 30)],
    };

    public static SceneObject Button(string name, Label label, Action clicked, float height) => new(name)
    {
        Box = { Size = new(RowWidth, height) },
        Components = [new LayoutSize { Preferred = new Vector2(RowWidth, height) }, new Image { Color = Raised }, new Button { Clicked = clicked }],
        Children = [Text(label, 30)],
    };

    static Label Styled(Label label, float size)
    {
        (label.Font, label.Size, label.MinSize, label.Align) = (Font.Bold, size, size / 2, Anchors.Center);
        return label;
    }
}
