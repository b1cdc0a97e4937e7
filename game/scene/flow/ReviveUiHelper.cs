using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>Takes the pay for a revive, closes the screen that offered it, and gives the game back.</summary>
public sealed class ReviveUiHelper : Component
{
    const string ReviveBlockReason = "revive_in_progress";

    [Service] readonly Reviver reviver = null!;
    [Service] readonly GameProcess gameProcess = null!;
    [Service] readonly CoinsHelper coinsHelper = null!;
    [Service] readonly CoinPayments coinPayments = null!;
    [Service] readonly IGameModel gameModel = null!;
    [Service] readonly INavigation navigation = null!;
    [Service] readonly ITileShopDelegate shopDelegate = null!;
    [Service] readonly TileShopAnalyticsHelper shopAnalyticsHelper = null!;
    [Service] readonly ITileGameAdManager adManager = null!;
    [Service] readonly EconomyConfig economyConfig = null!;

    public required FlyingCoinsAnimator CoinsAnimator { get; init; }

    /// <summary>From where the coins come.</summary>
    public required CoinsBalanceBar CoinsBalanceBar { get; init; }

    /// <summary>On the button, where they go.</summary>
    public required SceneObject ReviveCoin { get; init; }

    /// <summary>For coins where the player has enough; otherwise for a video, or the shop opens.</summary>
    /// <param name="screenName">The screen that offers it, for analytics.</param>
    /// <param name="placement">Of the video.</param>
    /// <param name="closeTask">Ends when that screen has closed.</param>
    /// <param name="closeAction">Closes it.</param>
    public void TryToRevive(string screenName, string placement, Task closeTask, Action closeAction)
    {
        var wantsVideo = TileGameConfig.EnableRVsForRevives;
        if (!wantsVideo && coinsHelper.CanBuyForCoins(InventoryItemIds.Revive))
        {
            WithoutInput(() => ReviveWithCoins(screenName, closeTask, closeAction)).Forget();
        }
        else if (wantsVideo || !economyConfig.OpenShopOnOutOfCoins)
        {
            ReviveWithRewardedVideo(screenName, placement, closeTask, closeAction);
        }
        else
        {
            shopAnalyticsHelper.LogScreenInteraction(InventoryItemIds.Revive);
            shopDelegate.TryOpenShop();
        }
    }

    public void ReviveWithRewardedVideo(string screenName, string placement, Task closeTask, Action closeAction) => WithoutInput(async () =>
    {
        if (await adManager.ShowRewardedVideoAsync(placement).OrGoOn()) await UseReviver(screenName, boughtWithCoins: false, closeTask, closeAction);
    }).Forget();

    /// <summary>A second tap must not pay again.</summary>
    async Task WithoutInput(Func<Task> revive)
    {
        navigation.DisableInput(ReviveBlockReason);
        try
        {
            await revive();
        }
        finally
        {
            navigation.EnableInput(ReviveBlockReason);
        }
    }

    async Task ReviveWithCoins(string screenName, Task closeTask, Action closeAction)
    {
        var price = coinsHelper.GetPrice(InventoryItemIds.Revive);
        using var payment = coinPayments.Take(price);
        if (payment == null) return;
        await CoinsAnimator.DoAnimation(FlyingCoinAnimParams.Payment, CoinsBalanceBar.FlyingCoinsTarget, ReviveCoin, playSound: false).OrGoOn();
        if (!payment.IsOpen) return;
        gameModel.Game?.AddCurrencySpent(price);
        if (await UseReviver(screenName, boughtWithCoins: true, closeTask, closeAction)) payment.Spend();
    }

    /// <summary>False when the game is gone meanwhile.</summary>
    async Task<bool> UseReviver(string screenName, bool boughtWithCoins, Task closeTask, Action closeAction)
    {
        var game = gameModel.Game;

        // Whatever has come over the screen can only be closed by the player.
        navigation.EnableInput(ReviveBlockReason);
        closeAction();
        await closeTask;
        if (game == null || gameModel.Game != game) return false;
        reviver.UseRevivalPowerUps(screenName, boughtWithCoins);
        gameProcess.IncrementRewardedReviveReceived();
        return true;
    }
}
