using Engine;

namespace Halvark.LiveOpsClient;

/// <summary>A part of a popup that the server fills by its name.</summary>
public abstract class BaseLiveOpsPopupElementComponent(ElementType elementType) : Component
{
    ILayoutInteractivity? interactivity;

    public string InternalName { get; init; } = "";

    internal ElementType ElementType => elementType;

    /// <summary>What the server sent for it, or null.</summary>
    internal void Populate(ElementLayout? layout, ILayoutInteractivity interactivity, ILiveOpsProcessDelegate liveOpsProcessDelegate)
    {
        this.interactivity = interactivity;
        if (layout != null) PopulateInternal(layout, liveOpsProcessDelegate);
    }

    private protected virtual void PopulateInternal(ElementLayout layout, ILiveOpsProcessDelegate liveOpsProcessDelegate) { }

    /// <summary>The player has used it.</summary>
    private protected void Interact() => interactivity?.Interact(InternalName, elementType);
}
