namespace Engine;

/// <summary>Something that can be pressed.</summary>
public abstract class Control : Component, IPressable
{
    public bool Interactable { get; set; } = true;

    public ControlState State => throw new NotImplementedException();

    public virtual void PointerDown(PointerEvent e) => throw new NotImplementedException();

    public virtual void PointerUp(PointerEvent e) => throw new NotImplementedException();

    public virtual void PointerClick(PointerEvent e) => throw new NotImplementedException();

    protected virtual void OnStateChanged(ControlState state, bool instant) { }

    /// <summary>Runs when the control is switched off and its state is set back at once.</summary>
    protected virtual void OnCleared() { }
}
