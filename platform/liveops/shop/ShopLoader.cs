using Halvark.Logging;

namespace Halvark.LiveOpsClient;

/// <summary>The catalogue of the server, or the stored one while the server does not know the player yet.</summary>
sealed class ShopLoader(LoadShopRequestHandler request, RequestToken initialisation, LiveOpsUser user, LiveOpsLogs logs)
{
    readonly ILogger logger = logs.For();
    readonly FileDataCache<Shop> cache = new("shop", logs);

    public async Task<ShopResult> LoadShopAsync()
    {
        if (!initialisation.IsFree)
        {
            logger.Info?.Log("Init request in progress, load shop from cache.");
            user.Shop = cache.LoadData();
            return new(user.Shop, false);
        }

        logger.Info?.Log("Init request was successful, request shop from server.");
        await request.InvokeAsync();
        if (user.Shop != null) cache.CacheData(user.Shop);
        return new(user.Shop, request.LastRequestWasSuccessful);
    }
}
