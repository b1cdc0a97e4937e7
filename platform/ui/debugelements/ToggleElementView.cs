/*
 * Keeps a Toggle model and its widget in step: both model events lead to the widget between Init
 * and Leave, and OnToggled carries the player's switch back.
 */
namespace Halvark.UI.DebugElements;

public sealed class ToggleElementView : BaseElementViewWithLabelText<Toggle>
{
    public Engine.Toggle Toggle { get; set; } = null!;

    protected override void OnCreated() => Toggle.Changed += OnToggled;

    protected override void Init(Toggle model)
    {
        base.Init(model);
        Toggle.SetQuietly(model.IsOn);
        model.OnValueSetWithoutNotify += Toggle.SetQuietly;
        model.OnValueChanged += Switch;
    }

    protected override void Leave(Toggle model)
    {
        base.Leave(model);
        model.OnValueSetWithoutNotify -= Toggle.SetQuietly;
        model.OnValueChanged -= Switch;
    }

    void Switch(bool isOn) => Toggle.IsOn = isOn;

    void OnToggled(bool isOn)
    {
        if (Model is not { } model) return;
        // Runs before the model is set: the argument is the new state, IsOn still the old one.
        model.OnValueChangedHandler?.Invoke(isOn);
        model.IsOn = isOn;
    }
}
