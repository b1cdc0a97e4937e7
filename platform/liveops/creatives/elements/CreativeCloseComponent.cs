namespace Halvark.LiveOpsClient;

/// <summary>Closes the popup, and the server hears of it.</summary>
public sealed class CreativeCloseComponent() : BaseLiveOpsPopupElementComponent(ElementType.CreativeClose), ICreativeClose
{
    public event Action? Closed;

    public void OnClose()
    {
        Interact();
        Closed?.Invoke();
    }
}
