using System.Globalization;
using Engine;

namespace Tiles;

/// <summary>Shows what the launch arguments ask for, once the first screen is there.</summary>
public sealed class EditorConfigHelper(EditorConfig editorConfig, AppEvents appEvents, NavigationContainer navigationContainer, DailyGiftFlow dailyGiftFlow, IGameServer gameServer, Clock clock) : IInitializable
{
    public void Initialize() => appEvents.FirstScreenRendered += OnFirstScreenRendered;

    /// <summary>Ends when the player has closed them.</summary>
    public async Task ShowDebugShopPopups()
    {
        if (editorConfig.ShopRewards.Count == 0 || navigationContainer.SceneNavigation is not { } navigation) return;
        var intent = new ShopPurchaseScreenIntent { Rewards = editorConfig.ShopRewards };
        await (editorConfig.ShopRewardSource == EditorConfig.ShopRewardSourcePurchase
            ? navigation.Push<ShopPurchase, ShopPurchaseScreenIntent>(intent).CloseTask
            : navigation.Push<ShopAdRewardsScreen, ShopPurchaseScreenIntent>(intent).CloseTask);
    }

    void OnFirstScreenRendered()
    {
        appEvents.FirstScreenRendered -= OnFirstScreenRendered;
        ShowDebugShopPopups().Forget();
        if (editorConfig.DailyGiftPayload.Count == 0) return;
        if (!gameServer.DebugMode)
        {
            Log.Warning("Gifts come from the launch arguments in debug mode only.");
            return;
        }

        var payload = editorConfig.DailyGiftPayload.ToDictionary(item => item.Key, object (item) => item.Value.ToString(CultureInfo.InvariantCulture));

        // Each notification is opened only once.
        dailyGiftFlow.OnPushNotificationOpened(new($"launch {clock.GetUtcNow().Ticks}", null, payload));
    }
}
