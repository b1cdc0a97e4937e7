/*
 * Shows a picture that fills the window and a logo drifting over it, and fades both out on
 * closing. The graph plays Vanish on the screen's UiGroup, while a ClipPlayer of its own moves the
 * logo. The base class asks for the template to be unloaded when the screen is destroyed.
 */
using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>Covers the start of the game.</summary>
public sealed class SplashScreen : AddressableUiScreen<EmptyIntent>
{
    static readonly Clip<UiGroup> Vanish = new("Vanish", 0.15f) { Tracks = [new((group, alpha) => group.Alpha = alpha, Curve.Smooth(1, 0, 0.15f))] };

    /// <summary>
    /// Rises from 420 to 440 in 1.5 seconds and sinks back by 3. Start and end are equal, so the
    /// loop has no jump.
    /// </summary>
    static readonly Clip<SceneObject> Float = new("Float", 3, loops: true)
    {
        IsCalm = true,
        Tracks = [new((o, y) => o.Box.Position = new(0, y), new Curve(new(0, 420), new(1.5f, 440), new(3, 420)))],
    };

    static readonly StateGraph<UiGroup> Graph = new()
    {
        States = [new("Idle"), new("Close") { Clip = Vanish, Next = "Off" }, new("Off")],
        Transitions = [new("Close") { On = "Close" }],
    };

    public static readonly Template<SplashScreen> Template = new(splash => new("Splash Screen")
    {
        Box = { Anchors = Anchors.Fill },
        Components = [splash, new UiGroup(), new Animator(Graph), new HitArea()],
        Children =
        [
            new("Picture") { Box = { Anchors = Anchors.Fill }, Components = [new Image { Sprite = Sprite.Svg("art/backgrounds/splash", 1080, 1920), FillsWindow = true }] },
            new("Logo")
            {
                Box = { Size = new(420, 420) },
                Components = [new Image { Sprite = Sprite.Svg("art/icons/logo", 420, 420) }, new ClipPlayer(Float) { PlayWhenShown = "Float" }],
            },
        ],
    });

    /// <summary>
    /// The back button must not uncover a game that is still starting.
    /// </summary>
    public SplashScreen() => AndroidBackClosesScreen = false;
}
