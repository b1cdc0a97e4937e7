/*
 * Gathers context from game and navigation events and adds it to the analytics of the booster
 * popups. Initialize subscribes, so it has to run before the first game ends or a screen is
 * pushed. From then on the last result and the last known screen are kept up to date, and the
 * public Log methods read them when a popup reports something. Applied boosters are logged
 * straight from their event.
 */
using Halvark;
using Halvark.UI;

namespace Tiles;

/// <summary>Logs what players do in the popups of the boosters, and which boosters they take into games.</summary>
public sealed class BoostersAnalytics(IInventory inventory, IGameModel gameModel, GameEvents gameEvents, INavigationHelper navigationHelper, INavigation navigation)
    : Engine.IInitializable
{
    public const string BoosterSelectScreenName = "Pre_Game_Booster_Select";
    public const string BoosterPurchaseScreenName = "Pre_Game_Booster_Purchase";

    /// <summary>
    /// Null until a game has finished, and again once the map is shown.
    /// </summary>
    GameCompletionResult? lastGameResult;

    public enum InteractionType
    {
        Close = 0,
        Play = 1,
        SelectWithBalance = 2,
        DeselectWithBalance = 3,
        SelectWithoutBalance = 4,
        Purchase = 5,
        PurchaseOpenShop = 6,
    }

    /// <summary>The screen from which the player came, also from another scene.</summary>
    static string? LastSpottedScreen
    {
        get => Engine.App.Share<Spotted>().Screen;
        set => Engine.App.Share<Spotted>().Screen = value;
    }

    public void Initialize()
    {
        // A second call to Initialize would subscribe again and log each applied booster twice.
        gameEvents.GameFinishedCompletely += result => lastGameResult = result;
        gameEvents.BoosterApplied += OnBoosterApplied;
        navigationHelper.MapShown += () => lastGameResult = null;
        navigation.ScreenPushed += OnScreenPushed;
    }

    public void LogBoosterSelectPopupShow() => LogShown(BoosterSelectScreenName, null);

    public void LogBoosterPurchasePopupShow(string boosterType) => LogShown(BoosterPurchaseScreenName, boosterType);

    public void LogBoosterSelectPopupInteraction(InteractionType type, string? boosterName) => LogInteraction(BoosterSelectScreenName, type, boosterName);

    public void LogBoosterPurchasePopupInteraction(InteractionType type, string? boosterName) => LogInteraction(BoosterPurchaseScreenName, type, boosterName);

    void LogShown(string screenName, string? booster)
    {
        // The payload describes a level, so nothing is logged without one.
        if (gameModel.Level == null) return;
        var game = gameModel.GetGameStateData();
        var payload = new Dictionary<string, object?>
        {
            ["source"] = LastSpottedScreen,
            ["currency_balance"] = AnalyticsText.Of(game.CurrencyBalance),
            ["random_level"] = AnalyticsText.Of(TileGameAnalytics.IsRandomLevel(game.GameTypeFlow) && lastGameResult == GameCompletionResult.Loss),
            ["powerup_inventory"] = GamePayload.GetPowerupInventory(inventory),
            ["hard_level"] = AnalyticsText.Of(game.IsHardLevelVisuals),
        };
        // The key is left out for the select popup, whereas LogInteraction sends it even when its
        // value is null.
        if (booster != null) payload["booster"] = booster;
        SDK.Analytics.LogScreenShown(screenName, "level_id", AnalyticsText.Of(TileGameAnalytics.GetAnalyticsLevelNumber(gameModel)), payload);
    }

    void LogInteraction(string screenName, InteractionType type, string? booster)
    {
        if (gameModel.Level == null) return;
        TileGameAnalytics.LogScreenInteraction(screenName, KeyOf(type), new Dictionary<string, object?>
        {
            ["level"] = AnalyticsText.Of(TileGameAnalytics.GetAnalyticsLevelNumber(gameModel)),
            ["booster"] = booster,
            ["hard_level"] = AnalyticsText.Of(gameModel.GetGameStateData().IsHardLevelVisuals),
        });
    }

    Task OnBoosterApplied(string type)
    {
        // BaseBooster.Use has already taken the booster from the inventory when the applier raises
        // this event, so the count is what remains: 3 before use is logged as 2.
        TileGameAnalytics.LogApplyBoostersInteraction(
            TileGameAnalytics.GetAnalyticsLevelNumber(gameModel), type, inventory.GetItemCount(type), gameModel.TypeFlowHelper?.GameTypeFlow,
            gameModel.GetGameStateData().IsHardLevelVisuals, SDK.Analytics.GameType, BoosterSelectScreenName);
        // The applier awaits the event; a completed task keeps logging from delaying the next
        // booster.
        return Task.CompletedTask;
    }

    /// <summary>
    /// Screens not listed keep the earlier value, so a popup pushed on top of the map still reports
    /// the map as its source. On a result screen anything but a victory, even a missing result,
    /// counts as a loss.
    /// </summary>
    void OnScreenPushed(UIScreenWithoutIntent screen) => LastSpottedScreen = screen switch
    {
        HomeScreen => TileGameScreenNames.SagaMap,
        ScrapbookScreen => TileGameScreenNames.Scrapbook,
        SettingsScreen => TileGameAnalytics.SettingsName,
        ResultScreen or DailyChallengeResultScreen =>
            lastGameResult == GameCompletionResult.Victory ? TileGameScreenNames.GameEndWinOptions : TileGameScreenNames.GameEndLoseOptions,
        _ => LastSpottedScreen,
    };

    /// <summary>
    /// These strings are what analytics receives, and they don't all follow the enum names:
    /// PurchaseOpenShop becomes "purchase_store". A new member needs a line here, or logging it
    /// throws.
    /// </summary>
    static string KeyOf(InteractionType type) => type switch
    {
        InteractionType.Close => "close",
        InteractionType.Play => "play",
        InteractionType.SelectWithBalance => "select_with_balance",
        InteractionType.DeselectWithBalance => "deselect_with_balance",
        InteractionType.SelectWithoutBalance => "select_without_balance",
        InteractionType.Purchase => "purchase",
        InteractionType.PurchaseOpenShop => "purchase_store",
        _ => throw new ArgumentOutOfRangeException(nameof(type), type, null),
    };

    sealed class Spotted
    {
        public string? Screen { get; set; }
    }
}
