/*
 * Chooses the popup's texts by the name of the error, logs the showing and then loads like any
 * simple popup. The intent has to be a ShopErrorPopupIntent, or the cast throws.
 */
using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>Tells the player why there is no shop, or nothing was bought.</summary>
public sealed class ShopErrorPopup : SimplePopup
{
    public static readonly Template<ShopErrorPopup> Template = PopupTemplates.Question<ShopErrorPopup>();

    [Service] readonly TileShopAnalyticsHelper shopAnalyticsHelper = null!;

    protected override void OnScreenLoading()
    {
        var intent = (ShopErrorPopupIntent)Intent;
        // Any other name gives null, and the texts already in the intent stay.
        var texts = intent.ErrorScreenName switch
        {
            ShopErrorPopupIntent.UserOffline or ShopErrorPopupIntent.ConnectionFailed => "shop/error_message",
            ShopErrorPopupIntent.PurchaseFailed => "shop/purchase_failed_popup",
            _ => null,
        };
        if (texts != null) (intent.TitleKey, intent.MessageKey, intent.YesButtonTextKey) = ($"{texts}/title", $"{texts}/description", "shop/error_message/ok_button");
        shopAnalyticsHelper.LogScreenShown(intent.ErrorScreenName ?? "", intent.SourceScreenName, intent.ArgumentType, intent.ArgumentValue);
        // Comes last, so the base class loads with the keys already replaced.
        base.OnScreenLoading();
    }
}
