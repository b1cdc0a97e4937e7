namespace Halvark.LiveOpsClient;

/// <summary>As for campaigns; besides, the icon on the map asks for its popup.</summary>
sealed class LastingLayoutInteractivity(ILayoutInteractivity campaign, LastingCreative lasting) : ILayoutInteractivity
{
    public void Interact(string layoutComponentInternalName, ElementType elementType)
    {
        campaign.Interact(layoutComponentInternalName, elementType);
        if (elementType == ElementType.CreativeIconButton) lasting.TriggerIconClick();
    }
}
