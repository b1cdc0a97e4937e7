using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>The picture of a switch, which hops a little when it changes.</summary>
public sealed class SwitchLook : Component
{
    static readonly Clip<SwitchLook> On = Turn("On", isOn: true);
    static readonly Clip<SwitchLook> Off = Turn("Off", isOn: false);
    static readonly Clip<SwitchLook> Enable = Fade("Enable", 1);
    static readonly Clip<SwitchLook> Disable = Fade("Disable", 0.6f);

    public Image Picture { get; init; } = null!;

    public static ToggleAnimation CreateAnimation() =>
        new() { ActiveStateAnimation = On, NormalStateAnimation = Off, EnabledAnimation = Enable, DisabledAnimation = Disable };

    static Clip<SwitchLook> Turn(string name, bool isOn) => new(name, 0.16f)
    {
        Tracks =
        [
            new((SwitchLook look, bool on) => look.Picture.Sprite = on ? Art.SwitchOn : Art.SwitchOff, (0f, isOn)),
            new((look, scale) => look.Picture.Object.Scale = new(scale), new Curve(new(0, 0.92f), new(0.08f, 1.06f), new(0.16f, 1))),
        ],
    };

    static Clip<SwitchLook> Fade(string name, float alpha) =>
        new(name, 0.05f) { Tracks = [new((look, a) => look.Picture.Color = Color.White.WithAlpha(a), Curve.Constant(alpha))] };
}
