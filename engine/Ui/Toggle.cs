/*
 * Flips between on and off when clicked. Setting IsOn updates the mark and then raises Changed if
 * the value differs; SetQuietly updates without the event.
 */
namespace Engine;

public class Toggle : Control
{
    bool isOn;

    public bool IsOn
    {
        get => isOn;
        set
        {
            if (isOn == value) return;
            SetQuietly(value);
            Changed?.Invoke(value);
        }
    }

    public Action<bool>? Changed { get; set; }

    /// <summary>Shown while the toggle is on.</summary>
    public SceneObject? Mark { get; set; }

    /// <summary>Sets it without <see cref="Changed"/>.</summary>
    public void SetQuietly(bool on)
    {
        isOn = on;
        if (Mark != null) Mark.Active = on;
    }

    /// <summary>
    /// The mark may have been assigned after the state was set.
    /// </summary>
    protected override void OnEnabled() => SetQuietly(isOn);

    private protected override void OnClicked() => IsOn = !IsOn;
}
