/*
 * Holds an on/off state that can be set in two ways, each with its own event.
 */
namespace Halvark.UI.DebugElements;

public sealed class Toggle : BaseElementModelWithLabelText
{
    bool isOn;

    public event Action<bool>? OnValueChanged;

    public event Action<bool>? OnValueSetWithoutNotify;

    /// <summary>The player has switched it.</summary>
    public Action<bool>? OnValueChangedHandler { get; set; }

    public bool IsOn
    {
        get => isOn;
        set
        {
            if (isOn == value) return;
            isOn = value;
            OnValueChanged?.Invoke(value);
        }
    }

    public void SetIsOnWithoutNotify(bool isOn)
    {
        // Raised even for an unchanged state, and before the field is set, so a listener reading
        // IsOn still gets the old one.
        OnValueSetWithoutNotify?.Invoke(isOn);
        this.isOn = isOn;
    }
}
