/*
 * Shows the agreement screen while no consent status is set and the base conditions hold, then
 * waits until it closes.
 */
using Halvark;
using Halvark.UI;

namespace Tiles;

/// <summary>Asks for agreement to terms and privacy policy until the player has agreed.</summary>
public sealed class TileGamePPTCPopup(TileGameFrontNavigation navigation, DataRegulationsManager dataRegulationsManager) : Popup
{
    public override string Name => "Privacy_Policy";

    public override bool ShouldShow(PopupsTriggerConfigHelper.TriggerCondition condition) =>
        !dataRegulationsManager.HasGDPRConsentStatus && base.ShouldShow(condition);

    public override async Task Show(string source)
    {
        TileGameAnalytics.LogScreenShown(Name, source);
        // The answer is only logged here; whether the popup may come again depends on
        // HasGDPRConsentStatus, not on this result.
        var accepted = await navigation.Push<PPTCScreen, EmptyIntent>(new()).CloseTask;
        TileGameAnalytics.LogScreenInteraction(Name, accepted ? "accept" : "decline", source);
    }
}
