using Engine;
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
    const int MostTiles = 4;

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
        await navigation.ShowPopup<LevelTypePopup>(new LevelTypePopupIntent
        {
            Tiles = Pictures(gameModel.Game!, gameModel.TypeHelper!.TileIconProvider),
            TitleKey = $"{terms}_title",
            MessageKey = $"{terms}_text",
            YesButtonTextKey = $"{terms}_accept",
            HasNoButton = false,
            YesButtonAction = () => TileGameAnalytics.LogScreenInteraction(screenName, "accept"),
        });
    }

    /// <summary>The goals, or a few of the tiles that the board has beside the classic ones.</summary>
    static IReadOnlyList<(Sprite?, Sprite?)> Pictures(IGame game, ITileIconProvider icons) => game.LevelType == Tiles.LevelType.Goals
        ? [.. game.GameModeStates.Goals!.EnumerateGoals().Select(goal => (TileArt.Body, icons.GetIcon(goal.TileIcon)))]
        : [.. game.Board.Where(tile => tile.TileType != TileType.ClassicTile).Take(MostTiles).Select(tile => (TileArt.BodyOf(tile.TileType), icons.GetIcon(tile)))];
}
