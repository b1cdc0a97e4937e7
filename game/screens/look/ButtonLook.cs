using Engine;

namespace Tiles;

/// <summary>Shows how a button is pressed and switched off. Its body moves within the button, so that the pressed place stays.</summary>
public sealed class ButtonLook : Component
{
    static readonly Color PressedTint = Color.Parse("#E6DEEB");

    Sprite ground = null!;

    public SceneObject Body { get; init; } = null!;

    public Image Ground { get; init; } = null!;

    public Sprite GroundOff { get; init; } = null!;

    /// <summary>0 at rest, 1 pressed.</summary>
    public float Press
    {
        set
        {
            Body.Scale = new(1 - 0.05f * value);
            Body.Box.Position = new(0, -4 * value);
            Ground.Color = Color.Mix(Color.White, PressedTint, Math.Clamp(value, 0, 1));
        }
    }

    public bool IsOff
    {
        set => Ground.Sprite = value ? GroundOff : ground;
    }

    protected override void OnCreated() => ground = Ground.Sprite!;

    /// <summary>Another colour for the same button.</summary>
    public void SetGround(Sprite sprite) => Ground.Sprite = ground = sprite;
}
