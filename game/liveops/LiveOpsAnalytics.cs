/*
 * Reports when a popup of the server is shown and what the player does with it. Both methods start
 * from EventOf, which reads the active scene and the game at the moment of the call; a click is a
 * copy of that event with another name and the action as its argument.
 */
using Halvark;
using Halvark.LiveOpsClient;

namespace Tiles;

/// <summary>Logs the popups that the server sends, with the game that they come up in.</summary>
public sealed class LiveOpsAnalytics(ISceneLoader sceneLoader, IGameModel gameModel, NavigationContainer navigationContainer)
{
    public const string ActionClick = "click";
    public const string ActionClose = "close";
    public const string ActionPurchase = "purchase";
    public const string ActionAd = "ad";

    public void LogShowCreativePopup(ManifestCreativeType creativeType, string? configRef) =>
        SDK.Analytics.LogScreenShown(EventOf(creativeType, configRef));

    public void LogCreativePopupClick(ManifestCreativeType creativeType, string action, string? configRef) => SDK.Analytics.LogEvent(
        EventOf(creativeType, configRef) with { Name = TileGameAnalyticsEvents.ScreenInteraction, ArgumentType = "screen_element", ArgumentValue = action });

    /// <summary>
    /// Only the daily challenge is named, in play or with the scrapbook open on the map. A Goals
    /// level there gives DailyChallenge and Goals, a Classic one DailyChallenge and null, and a
    /// saga level null for both.
    /// </summary>
    Event EventOf(ManifestCreativeType creativeType, string? configRef)
    {
        (string? gameType, string? levelType) = sceneLoader.ActiveScene switch
        {
            TileGameScenes.GameScene when gameModel.TypeHelper?.GameType == GameType.DailyChallenge =>
                (GameType.DailyChallenge, gameModel.Level?.Type is LevelType.Classic ? null : gameModel.Level?.Type),
            TileGameScenes.MetaScene when navigationContainer.SceneNavigation.IsAnyScreenOpen(typeof(ScrapbookScreen)) => (GameType.DailyChallenge, null),
            _ => (null, null),
        };
        return new()
        {
            ScreenName = creativeType switch
            {
                ManifestCreativeType.Offer => "offer",
                ManifestCreativeType.Generic => "generic",
                _ => "",
            },
            GameType = gameType,
            Subgame = levelType,
            Payload = new() { ["config_ref"] = configRef },
        };
    }
}
