#pragma warning disable CS0067
namespace Tiles;

/// <summary>Runs the games of a scene, from the wish to play a level until the end of the game is shown.</summary>
public sealed class GameProcess : IGameProcess
{
    public event Action<IGame>? GameGenerated;
    public event Action<IGame>? GameStarted;
    public event Action<IGame>? GameStopped;

    public void PlayGame(GameModelData gameModelData, string gameType) => throw new NotImplementedException();

    public void ReplayGame(string gameSourceScreenName, string toGameAdPlacement) => throw new NotImplementedException();

    /// <summary>Ends when the home screen is there.</summary>
    public Task ExitGame(string sourceScreenName) => throw new NotImplementedException();

    public void ResetGame() => throw new NotImplementedException();

    public void LogGameStart() => throw new NotImplementedException();

    public void UpdateLastGamePlayedData() => throw new NotImplementedException();

    public void IncrementRewardedReviveReceived() => throw new NotImplementedException();
}
