/*
 * Shows the waiting sign while Load runs, then gives way to the shop or to an error popup. Load
 * races LoadProducts against a time limit, and checks after the wait whether the player has left
 * meanwhile. TileShopScreen reads the catalogue from the TileShop service, so nothing is handed
 * over but the refreshed state of that service.
 */
using System.Globalization;
using Engine;
using Halvark;
using Halvark.UI;

namespace Tiles;

/// <summary>Fetches the catalogue with its prices and pictures, and makes way for the shop.</summary>
public sealed class TileShopScreenLoader : ShopWaitingScreen
{
    const double TimeoutSeconds = 7;

    public static readonly Template<TileShopScreenLoader> Template = new(screen => Build(screen));

    [Service] readonly TileShop shop = null!;
    [Service] readonly TileInApps inApps = null!;
    [Service] readonly TileShopAnalyticsHelper shopAnalyticsHelper = null!;
    [Service] readonly ITileGameAdManager adManager = null!;
    [Service] readonly IFileDownloader fileDownloader = null!;

    protected override void OnScreenLoaded()
    {
        base.OnScreenLoaded();
        adManager.HideBanner();
        Load().Forget();
    }

    async Task Load()
    {
        var start = App.Current.Clock.Time;
        var products = LoadProducts();
        // If the time limit wins, the comparison is false and the result is not awaited; the
        // download itself is not cancelled.
        var isLoaded = await Task.WhenAny(products, Wait.Seconds(TimeoutSeconds).AsTask()) == products && await products.OrGoOn();

        // The player may have left.
        if (CloseTask.IsCompleted || !this.Exists()) return;
        // Kept in a local because it is still needed after this screen has closed.
        var navigation = Navigation;
        if (isLoaded) shopAnalyticsHelper.LogOpenShopScreen(shop.Products, (App.Current.Clock.Time - start).ToString(CultureInfo.InvariantCulture), isCollapsedView: true);
        if (!isLoaded || !inApps.IsAvailable)
        {
            await navigation.Push<ShopErrorPopup, SimplePopupIntent>(new ShopErrorPopupIntent { ErrorScreenName = ShopErrorPopupIntent.ConnectionFailed }).CloseTask;
            Leave();
            return;
        }

        Leave();
        // The shop is pushed only once this screen has gone.
        await CloseTask;

        // A new scene may have taken it away, and all below it.
        if (navigation.Stack.Count > 0) navigation.Push<TileShopScreen>();
    }

    async Task<bool> LoadProducts()
    {
        // Without a catalogue there are no pictures to fetch.
        if (!await shop.RefreshCurrentCatalog()) return false;
        await Task.WhenAll(shop.Products.Select(product => fileDownloader.DownloadTexture(product.LiveOpsProduct.ItemProduct?.ImageUrl).OrGoOn()));
        return true;
    }
}
