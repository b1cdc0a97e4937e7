using Engine;
using Halvark;

namespace Tiles;

/// <summary>Pays coins for won levels of the map. What the program's end interrupted is paid at the next start.</summary>
public sealed class CoinsForWinsHandler
{
    const string PendingRewardKey = "pending_coins_for_wins_rewards";
    const int HardcodedCoinsValueIfNoCoinsInRewards = 10;

    readonly IGameModel gameModel;
    readonly NavigationContainer navigationContainer;
    readonly IInventory playerInventory;
    readonly EconomyConfig economyConfig;

    public CoinsForWinsHandler(IGameModel gameModel, NavigationContainer navigationContainer, IInventory playerInventory, EconomyConfig economyConfig)
    {
        (this.gameModel, this.navigationContainer) = (gameModel, navigationContainer);
        (this.playerInventory, this.economyConfig) = (playerInventory, economyConfig);
        GivePendingReward();
    }

    /// <summary>Puts aside what a game has earned.</summary>
    /// <returns>What shows and pays it; null when there is nothing.</returns>
    /// <param name="result">Only victories pay.</param>
    /// <param name="isRandomMode">Random levels pay by a rule of their own, each time.</param>
    /// <param name="hasWinRecordForLevel">The level had been won before this game.</param>
    /// <param name="chapterNumber">From 1.</param>
    public CoinsForWinsScreenIntent? Earn(GameCompletionResult result, bool isRandomMode, bool hasWinRecordForLevel, int chapterNumber)
    {
        var config = TileGameConfig.CoinsForWinsConfig;
        if (result != GameCompletionResult.Victory || !config.Enable || !economyConfig.CoinsConfig.Enable || gameModel.IsTutorial) return null;
        if (!isRandomMode && hasWinRecordForLevel) return null;

        var schema = config.Schema?.Find(schema => schema?.ChapterFrom <= chapterNumber && !(schema.ChapterTo < chapterNumber));
        var (configured, multiplier) = isRandomMode
            ? (config.SchemaRandom?.RewardAfterWin, config.SchemaRandom?.Multiplier ?? 0)
            : (schema?.RewardAfterWin?.FirstOrDefault(), schema?.Multiplier ?? 0);
        if (configured is not { Quantity: > 0 }) return null;

        // A copy: the screen multiplies it.
        var quantity = configured.RewardType == RewardTypes.Coins ? Math.Min(configured.Quantity, int.MaxValue) : HardcodedCoinsValueIfNoCoinsInRewards;
        var reward = new Reward { RewardType = RewardTypes.Coins, Quantity = quantity };
        GivePendingReward();
        SavePendingReward(reward);
        return new() { Reward = reward, Multiplier = multiplier, IsRandomMode = isRandomMode };
    }

    /// <summary>Completes when the player has the coins, at once when there are none.</summary>
    public async Task DisplayFlow(CoinsForWinsScreenIntent? earned)
    {
        // Once the program ends there is no scene: the next start pays.
        if (earned == null || navigationContainer.SceneNavigation is not { } navigation) return;
        await navigation.Push<CoinsForWinsScreen, CoinsForWinsScreenIntent>(earned).ClosingBegan;
        GivePendingReward();
    }

    /// <summary>Remembers what the player has won, until it is given.</summary>
    public void SavePendingReward(Reward? reward)
    {
        PreferencesEx.SetObject(PendingRewardKey, reward);
        App.Current.Preferences.Save();
    }

    public void GiveReward(Reward reward)
    {
        var itemId = InventoryHelper.RewardTypeToInventoryId(reward.RewardType) ?? InventoryItemIds.Coins;
        playerInventory.Add(itemId, (int)Math.Clamp(reward.Quantity, 0, int.MaxValue));
        SavePendingReward(null);
    }

    void GivePendingReward()
    {
        if (PreferencesEx.GetObject<Reward>(PendingRewardKey) is { } pending) GiveReward(pending);
    }
}
