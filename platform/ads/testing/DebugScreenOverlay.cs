/*
 * Puts a small draggable button on a canvas of its own in the lasting scene, if the launch
 * argument asks for it. A click opens the debug screen, which checks for itself whether the user
 * may see it.
 */
using Engine;

namespace Halvark.Ads;

/// <summary>A button over the game that opens the <see cref="DebugScreen"/>. It can be dragged out of the way.</summary>
sealed class DebugScreenOverlay : Button, IDraggable
{
    static readonly Color Normal = Color.Parse("#E0523F");
    /// <summary>
    /// Static fields are initialised in the order of the text, so this must stay below Normal.
    /// </summary>
    static readonly Color Pressed = new(Normal.R * 0.75f, Normal.G * 0.75f, Normal.B * 0.75f);

    readonly Image image = new() { Color = Normal };

    /// <summary>Only with the launch argument "adoverlay".</summary>
    public static void Create(AdManager adManager)
    {
        if (CommandLine.Get("adoverlay") == null) return;
        var button = new DebugScreenOverlay { Clicked = () => DebugScreen.Show(adManager) };
        var place = new SceneObject("Button")
        {
            Box = { Anchors = CommandLine.Get("adoverlay_position") == "centerright" ? Anchors.Right : Anchors.Left, Size = new(110) },
            Components = [button.image, button],
            Children = [AdPieces.Text(new() { Text = "ADS" }, 36)],
        };
        // One step below the debug screen's canvas, which has order -1 against the blocker.
        App.Current.Scenes.Lasting.Root.Add(new SceneObject("HalvarkAdsDebugScreenOverlay")
        {
            Box = { Anchors = Anchors.Fill },
            Components = [new Canvas { Order = AdBlocker.Order - 2 }],
            Children = [place],
        });
    }

    /// <summary>
    /// Divided by the canvas scale: at scale 2, a move of 10 shifts the box by 5.
    /// </summary>
    public void Dragged(PointerEvent e) => Object.Box.Position += e.Moved / Object.Above<Canvas>()!.Scale;

    protected override void OnStateChanged(ControlState state, bool instant) => image.Color = state == ControlState.Pressed ? Pressed : Normal;
}
