using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>The look of the general popups.</summary>
public static class PopupTemplates
{
    static readonly Clip<SceneObject> Appear = new("Appear", 0.28f)
    {
        Tracks = [new((o, scale) => o.Scale = new(scale), new Curve(new(0, 0.85f, 0, 1.6f), new(0.2f, 1.03f), new(0.28f, 1)))],
    };

    static readonly Clip<SceneObject> Vanish = new("Vanish", 0.16f) { Tracks = [new((o, scale) => o.Scale = new(scale), Curve.Smooth(1, 0.92f, 0.16f))] };

    static readonly StateGraph<SceneObject> Graph = new()
    {
        States = [new("Hidden"), new("Open") { Clip = Appear, Next = "Idle" }, new("Idle"), new("Close") { Clip = Vanish, Next = "Off" }, new("Off")],
        Transitions = [new("Open") { From = "Hidden", On = "Open" }, new("Close") { On = "Close" }],
    };

    public static readonly Template<SimplePopup> Simple = new(popup => new("Popup")
    {
        Box = { Anchors = Anchors.Fill },
        Components = [popup, new Animator(Graph), new HitArea()],
        Children =
        [
            new("Paper")
            {
                Box = { Size = new(960, 900) },
                Components = [new Image { Sprite = Sprite.Svg("art/parts/panel", 300, 300, new(120)) }],
                Children =
                [
                    new("Title")
                    {
                        Box = { Anchors = Anchors.Top, Size = new(800, 120), Position = new(0, -110) },
                        Components = [popup.Title = new() { Size = 64, Color = Color.Parse("#43304F"), MinSize = 40 }],
                    },
                    new("Text")
                    {
                        Box = { Size = new(780, 260), Position = new(0, 80) },
                        Components = [popup.Text = new() { Font = Font.Bold, Size = 38, Color = Color.Parse("#7D6478"), Wraps = true, MinSize = 28 }],
                    },
                    popup.YesButton = Button("Yes", "green", 215, popup.YesButtonClicked, popup.YesButtonText = new() { Size = 50, MinSize = 30, Outline = new(Color.Parse("#1F5A2B")) }),
                    popup.NoButton = Button("No", "paper", 70, popup.NoButtonClicked, popup.NoButtonText = new() { Size = 44, MinSize = 30, Color = Color.Parse("#43304F") }),
                ],
            },
        ],
    });

    static SceneObject Button(string name, string color, float y, Action clicked, Label label) => new(name)
    {
        Box = { Anchors = Anchors.Bottom, Size = new(560, 140), Position = new(0, y) },
        Components = [new Image { Sprite = Sprite.Svg($"art/parts/button-{color}", 160, 160, new(64)) }, new HalvarkButton { Clicked = clicked }],
        Children = [new("Label") { Box = { Anchors = Anchors.Fill }, Components = [label] }],
    };
}
