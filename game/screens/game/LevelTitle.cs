using Engine;

namespace Tiles;

/// <summary>What a game is called. The levels of a scrapbook have no numbers.</summary>
static class LevelTitle
{
    public static void Write(LocalisedLabel text, IGameModel gameModel)
    {
        text.Term = gameModel.TypeHelper?.GameType == GameType.DailyChallenge ? "daily_challenge/title" : "2.02/home/play_level_n";
        text.Set("Param0", $"{gameModel.LevelNumber}");
    }
}
