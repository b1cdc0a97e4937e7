using Engine;

namespace Halvark.LiveOpsClient;

/// <summary>Shows how the button beside it is pressed and switched off.</summary>
public sealed class PressComponent : Component
{
    const float Depth = 0.05f;
    const float Seconds = 0.08f;

    Sprite? on;
    float press;

    /// <summary>The picture while the button cannot be used.</summary>
    public Sprite? Off { get; init; }

    protected override void OnCreated() => on = Object.Get<Image>()?.Sprite;

    protected override void OnFrame(float delta)
    {
        if (Object.Get<Control>() is not { } control) return;
        var step = control.State == ControlState.Pressed ? delta : -delta;
        press = Math.Clamp(press + step / Seconds, 0, 1);
        Object.Scale = new(1 - Depth * press);
        if (Off != null && Object.Get<Image>() is { } image) image.Sprite = control.State == ControlState.Disabled ? Off : on;
    }
}
