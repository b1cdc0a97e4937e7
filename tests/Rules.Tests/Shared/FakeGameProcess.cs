/*
 * Passes Start and Stop straight on to the subscribers of GameStarted and GameStopped;
 * GameGenerated ignores its subscribers.
 */
namespace Tiles.Tests;

sealed class FakeGameProcess : IGameProcess
{
    public event Action<IGame>? GameGenerated { add { } remove { } }
    public event Action<IGame>? GameStarted;
    public event Action<IGame>? GameStopped;

    public void Start(IGame game) => GameStarted?.Invoke(game);

    public void Stop(IGame game) => GameStopped?.Invoke(game);
}
