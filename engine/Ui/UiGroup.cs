namespace Engine;

/// <summary>Fades everything below it, or switches its controls off.</summary>
public sealed class UiGroup : Component, IFade
{
    bool interactable = true;

    public float Alpha { get; set; } = 1;

    /// <summary>For large things that lie over each other, like a popup. Each frame of the fading costs a copy of the view.</summary>
    public bool FadesAsOne { get; init; }

    public bool Interactable
    {
        get => interactable;
        set
        {
            if (interactable == value) return;
            interactable = value;
            if (!IsRunning) return;
            foreach (var control in Object.Below<Control>()) control.UpdateState();
        }
    }

    private protected override void RunningChanged(bool running)
    {
        base.RunningChanged(running);
        if (interactable || !Object.IsShown) return;
        foreach (var control in Object.Below<Control>()) control.UpdateState();
    }
}
