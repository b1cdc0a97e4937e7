namespace Halvark.LiveOpsClient;

/// <summary>On the icon of a lasting popup: asks for the popup.</summary>
public sealed class LiveOpsCreativeIconButtonComponent() : BaseLiveOpsPopupElementComponent(ElementType.CreativeIconButton)
{
    public void ShowCreative() => Interact();
}
