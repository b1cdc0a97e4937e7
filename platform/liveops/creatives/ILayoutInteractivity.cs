namespace Halvark.LiveOpsClient;

/// <summary>Decides what it means that the player used an element of a popup.</summary>
interface ILayoutInteractivity
{
    void Interact(string layoutComponentInternalName, ElementType elementType);
}
