namespace Engine;

/// <summary>Fades everything below it, or switches its controls off.</summary>
public sealed class UiGroup : Component
{
    public float Alpha { get; set; } = 1;

    public bool Interactable { get; set; } = true;
}
