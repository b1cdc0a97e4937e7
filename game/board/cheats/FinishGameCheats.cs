using Engine;

namespace Tiles;

public sealed class FinishGameCheats(IGameModel gameModel, Blocks blocks, IGameServer gameServer)
{
    const string KeyEnabled = "game_cheats_enabled";

    /// <summary>Whether the game screen shows buttons to win and to lose. Only where the server is in debug mode.</summary>
    public bool EnableGameScreenWinLoseButtons
    {
        get => gameServer.DebugMode && App.Current.Preferences.Get(KeyEnabled, 0) == 1;
        set => App.Current.Preferences.Set(KeyEnabled, value ? 1 : 0);
    }

    public bool IsWinLoseBlocked => blocks.PowerUpBlocks.IsAnyBlocked;

    public void ForceWinGame()
    {
        if (!IsWinLoseBlocked) gameModel.Game?.ForceWinGame();
    }

    public void ForceLoseGame()
    {
        if (!IsWinLoseBlocked) gameModel.Game?.ForceLoseGame();
    }
}
