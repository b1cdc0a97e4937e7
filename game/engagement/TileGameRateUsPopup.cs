/*
 * Asks a question first and calls for the system's review only after a yes. That yes is kept in a
 * preference which stops ShouldShow from then on, while a no leaves it unset, so the question can
 * come again.
 */
using Halvark;
using Halvark.UI;

namespace Tiles;

/// <summary>Asks for a rating until the player has agreed to one.</summary>
public sealed class TileGameRateUsPopup(TileGameFrontNavigation navigation) : Popup
{
    const string TypePreEmptive = "pre_emptive";

    /// <summary>
    /// Despite its name it records a yes, not that the popup was seen.
    /// </summary>
    readonly PreferenceValueBool userSawRateUsPopup = new("user_saw_rate_us_popup");

    public override string Name => "Rate_Us";

    public override bool ShouldShow(PopupsTriggerConfigHelper.TriggerCondition condition) => !userSawRateUsPopup && base.ShouldShow(condition);

    public override async Task Show(string source)
    {
        TileGameAnalytics.LogPopupShown(Name, TypePreEmptive, source);
        var accepted = await navigation.ShowPopup<SimplePopup>(
            new()
            {
                TitleKey = "PopupRateUsTitle",
                MessageKey = "PopupRateUsMessage",
                YesButtonTextKey = "PopupRateUsYes",
                NoButtonTextKey = "PopupRateUsNo",
            },
            forceNativePopup: true);
        TileGameAnalytics.LogPopupInteraction(Name, TypePreEmptive, accepted);
        if (!accepted) return;
        // Set before the review is requested, so the outcome of the request has no influence on
        // it.
        userSawRateUsPopup.Value = true;
        TileGameAnalytics.LogPopupShown(Name, "native", source);
        NativeReviewRequest.RequestReview();
    }
}
