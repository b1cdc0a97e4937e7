/*
 * Sorts the used elements of a campaign's popup: offers, link buttons and the close button are
 * reported as triggers, and a link button also passes its link to the game.
 */
using Halvark.Logging;

namespace Halvark.LiveOpsClient;

/// <summary>Tells the server what was used, and the game which link was pressed.</summary>
sealed class CampaignLayoutInteractivity(CreativeModel model, LiveOps liveOps, LiveOpsLogs logs) : ILayoutInteractivity
{
    readonly ILogger logger = logs.For("AppLink");

    public void Interact(string layoutComponentInternalName, ElementType elementType)
    {
        if (elementType == ElementType.AppLinkButton) Follow(layoutComponentInternalName);
        // A link button is reported even when no link was found for it.
        if (elementType is ElementType.OfferContainer or ElementType.AppLinkButton or ElementType.CreativeClose)
            liveOps.Trigger(new CreativeActionTrigger(model.Id, layoutComponentInternalName));
    }

    void Follow(string name)
    {
        // Among several entries with this name and type, the last one counts.
        var entry = model.Layout.LastOrDefault(entry => entry.InternalName == name && entry.Type == ElementType.AppLinkButton);
        if (entry?.Value is AppLinkButtonLayoutValue { AppLink: { } link }) liveOps.InvokeAppLink(link);
        else logger.Error?.Log($"Error searching app_link into creative for the app_link button {name}");
    }
}
