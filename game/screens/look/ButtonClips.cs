/*
 * Builds the press, release and switching clips for ButtonLook and wires them into a new
 * ButtonAnimation. The clips are static and shared by all buttons, so they hold nothing of a
 * single button: their tracks write to the look they are played on.
 */
using Engine;
using Halvark.UI;

namespace Tiles;

static class ButtonClips
{
    /// <summary>Fast at first, so that the button answers in the frame of the press.</summary>
    static readonly Clip<ButtonLook> Press = new("Press", 0.08f)
    {
        Tracks = [new((look, press) => look.Press = press, new Curve(new(0, 0.25f, 0, 18), new(0.08f, 1)))],
    };

    /// <summary>
    /// Swings past rest to -0.25 at 0.08 s, where ButtonLook scales the body to 1.0125 and lifts it
    /// by 1, then settles at 0.
    /// </summary>
    static readonly Clip<ButtonLook> Release = new("Release", 0.12f)
    {
        Tracks = [new((look, press) => look.Press = press, new Curve(new(0, 1, 0, -14), new(0.08f, -0.25f), new(0.12f, 0)))],
    };

    /// <summary>
    /// A single key at time 0 flips the state at once; nothing fades over the 0.05 s.
    /// </summary>
    static readonly Clip<ButtonLook> SwitchOff = new("Switch Off", 0.05f) { Tracks = [new((ButtonLook look, bool isOff) => look.IsOff = isOff, (0f, true))] };
    static readonly Clip<ButtonLook> SwitchOn = new("Switch On", 0.05f) { Tracks = [new((ButtonLook look, bool isOff) => look.IsOff = isOff, (0f, false))] };

    public static ButtonAnimation Create() =>
        new() { ActiveStateAnimation = Press, NormalStateAnimation = Release, DisabledAnimation = SwitchOff, EnabledAnimation = SwitchOn };
}
