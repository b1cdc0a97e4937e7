using Halvark;
using Halvark.UI;

namespace Tiles;

/// <param name="levelType">The level type that it explains.</param>
/// <param name="shownKey">The preference that remembers it.</param>
/// <param name="screenName">For analytics.</param>
/// <param name="terms">Begins the terms of title, text and button.</param>
public sealed class LevelTypeTutorial(
    INavigation navigation, IGameModel gameModel, Blocks blocks, string levelType, string shownKey, string screenName, string terms) : ILevelTypeTutorial
{
    const string BlockReason = "level_type_tutorial_shown";

    readonly PreferenceValueBool isShown = new(shownKey);

    public bool IsShown => isShown;

    public string LevelType => levelType;

    public async Task TryShow()
    {
        if (isShown) return;
        isShown.Value = true;
        using var hold = blocks.PowerUpReminderBlock.Hold(BlockReason);
        var game = gameModel.GetGameStateData();
        TileGameAnalytics.MakeGameStateAnalyticsCompliant(game);
        SDK.Analytics.LogScreenShown(new Event { ScreenName = screenName, GameType = game.GameType, Subgame = game.LevelTypesData?.LevelType, Payload = [] });
        await navigation.ShowPopup<SimplePopup>(new()
        {
            TitleKey = $"{terms}_title",
            MessageKey = $"{terms}_text",
            YesButtonTextKey = $"{terms}_accept",
            HasNoButton = false,
            YesButtonAction = () => TileGameAnalytics.LogScreenInteraction(screenName, "accept"),
        });
    }
}
