using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>Shows how a button is pressed and switched off. Its body moves within the button, so that the pressed place stays.</summary>
public sealed class ButtonLook : Component
{
    static readonly Color PressedTint = Color.Parse("#E6DEEB");
    static readonly Color GlyphOff = Inks.Off with { A = 0.45f };

    /// <summary>Fast at first, so that the button answers in the frame of the press.</summary>
    static readonly Clip<ButtonLook> PressDown = new("Press", 0.08f)
    {
        Tracks = [new((look, press) => look.Press = press, new Curve(new(0, 0.25f, 0, 18), new(0.08f, 1)))],
    };

    static readonly Clip<ButtonLook> Release = new("Release", 0.12f)
    {
        Tracks = [new((look, press) => look.Press = press, new Curve(new(0, 1, 0, -14), new(0.08f, -0.25f), new(0.12f, 0)))],
    };

    static readonly Clip<ButtonLook> SwitchOff = Switch("Switch Off", isOff: true);
    static readonly Clip<ButtonLook> SwitchOn = Switch("Switch On", isOff: false);

    Sprite ground = null!;
    Color glyphColor;

    public required SceneObject Body { get; init; }

    public required Image Ground { get; init; }

    public required Sprite GroundOff { get; set; }

    /// <summary>The picture on it, if that is all there is.</summary>
    public Image? Glyph { get; init; }

    bool IsOff
    {
        set
        {
            Ground.Sprite = value ? GroundOff : ground;
            if (Glyph != null) Glyph.Color = value ? GlyphOff : glyphColor;
        }
    }

    /// <summary>0 at rest, 1 pressed.</summary>
    float Press
    {
        set
        {
            Body.Scale = new(1 - 0.05f * value);
            Body.Box.Position = new(0, -4 * value);
            Ground.Color = Color.Mix(Color.White, PressedTint, Math.Clamp(value, 0, 1));
        }
    }

    public static ButtonAnimation CreateAnimation() =>
        new() { ActiveStateAnimation = PressDown, NormalStateAnimation = Release, DisabledAnimation = SwitchOff, EnabledAnimation = SwitchOn };

    /// <summary>Another colour for the same button.</summary>
    public void SetGround(Sprite sprite) => Ground.Sprite = ground = sprite;

    protected override void OnCreated() => (ground, glyphColor) = (Ground.Sprite!, Glyph?.Color ?? Color.White);

    static Clip<ButtonLook> Switch(string name, bool isOff) => new(name, 0.05f)
    {
        Tracks = [new((ButtonLook look, bool off) => look.IsOff = off, (0f, isOff))],
    };
}
