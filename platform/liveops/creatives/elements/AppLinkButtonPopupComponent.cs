namespace Halvark.LiveOpsClient;

/// <summary>Opens the link that the server sent for it.</summary>
public sealed class AppLinkButtonPopupComponent() : BaseLiveOpsPopupElementComponent(ElementType.AppLinkButton)
{
    public void Trigger() => Interact();
}
