/*
 * Draws a toggle through two images, the track picture and the knob. CreateAnimation hands four
 * shared clips to a ToggleAnimation; On and Off move the knob and swap sprites, while Enable and
 * Disable change only the opacity.
 */
using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>The picture of a switch. Its knob slides over, and the colour changes under way.</summary>
public sealed class SwitchLook : Component
{
    const float Slide = 0.16f;
    /// <summary>
    /// The knob rests this far left or right of the middle, so it travels 80 in all.
    /// </summary>
    const float Reach = 40;

    static readonly Clip<SwitchLook> On = Turn("On", isOn: true);
    static readonly Clip<SwitchLook> Off = Turn("Off", isOn: false);
    static readonly Clip<SwitchLook> Enable = Fade("Enable", 1);
    static readonly Clip<SwitchLook> Disable = Fade("Disable", 0.6f);

    public required Image Picture { get; init; }

    public required Image Knob { get; init; }

    public static ToggleAnimation CreateAnimation() =>
        new() { ActiveStateAnimation = On, NormalStateAnimation = Off, EnabledAnimation = Enable, DisabledAnimation = Disable };

    /// <summary>
    /// Sets the old sprites at 0 and the new ones at 0.08 s, half way through the slide. The first
    /// key gives the images sprites from the start.
    /// </summary>
    static Clip<SwitchLook> Turn(string name, bool isOn) => new(name, Slide)
    {
        Tracks =
        [
            new((look, x) => look.Knob.Object.Box.Position = new(x, 0), isOn ? Curve.Smooth(-Reach, Reach, Slide) : Curve.Smooth(Reach, -Reach, Slide)),
            new((SwitchLook look, bool on) => look.SetColors(on), (0, !isOn), (Slide / 2, isOn)),
        ],
    };

    /// <summary>
    /// Holds one alpha for the whole clip, so the change is immediate. It overwrites both image
    /// colours with white, so another tint would be lost.
    /// </summary>
    static Clip<SwitchLook> Fade(string name, float alpha) =>
        new(name, 0.05f) { Tracks = [new((look, a) => look.Picture.Color = look.Knob.Color = Color.White.WithAlpha(a), Curve.Constant(alpha))] };

    void SetColors(bool isOn) => (Picture.Sprite, Knob.Sprite) = isOn ? (Art.SwitchOn, Art.KnobOn) : (Art.SwitchOff, Art.KnobOff);
}
