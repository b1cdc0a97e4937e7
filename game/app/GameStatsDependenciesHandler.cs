using Engine;

namespace Tiles;

/// <summary>Lends the scene's games to the statistics while the scene runs.</summary>
public sealed class GameStatsDependenciesHandler(
    GameStatsProvider statsProvider, IGameProcess gameProcess, INavigationHelper navigationHelper, GameEvents gameEvents) : IInitializable, IDisposable
{
    IDisposable? watch;

    public void Initialize() => watch = statsProvider.Watch(gameProcess, navigationHelper, gameEvents);

    public void Dispose() => watch?.Dispose();
}
