/*
 * Turns the use of piggy bank elements into triggers for the server: a container sends the opt-in,
 * and an offer, which interacts only after its purchase succeeded, sends the break. Other element
 * types send nothing.
 */
using Halvark.Logging;

namespace Halvark.LiveOpsClient;

/// <summary>Tells the server that the player joins the piggy bank, once, and that it was broken.</summary>
sealed class PiggyBankLayoutInteractivity(CreativeModel model, LiveOps liveOps, LiveOpsLogs logs) : ILayoutInteractivity
{
    readonly ILogger logger = logs.For("LayoutInteractivity");
    readonly HashSet<string> optedIn = [];

    public void Interact(string layoutComponentInternalName, ElementType elementType)
    {
        switch (elementType)
        {
            // Add is false for a name already in the set, so a second press on the same container
            // falls to the next case and is only logged.
            case ElementType.PiggyBankContainer when optedIn.Add(layoutComponentInternalName):
                liveOps.Trigger(new PiggyOptInTrigger(model.Id));
                break;
            case ElementType.PiggyBankContainer:
                logger.Info?.Log($"Ignore Piggy Bank ({layoutComponentInternalName}) opt_in twice interacted.");
                break;
            case ElementType.PiggyOfferContainer:
                liveOps.Trigger(new PiggyBreakSuccessTrigger(model.Id));
                break;
        }
    }
}
