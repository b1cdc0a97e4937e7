/*
 * Creates tiles through a TileFactory that shares one MovesCounter, with this object as the
 * counter's game process, whose events ignore their subscribers.
 */
namespace Tiles.Tests;

/// <summary>Single tiles for boards and hands without a game.</summary>
sealed class TestTiles : IGameProcess
{
    readonly AppEvents appEvents = new();
    public TestTiles()
    {
        var movesCounter = new MovesCounter(appEvents, this);
        movesCounter.Initialize();
        Factory = new(movesCounter);
    }

    public event Action<IGame>? GameGenerated { add { } remove { } }
    public event Action<IGame>? GameStarted { add { } remove { } }
    public event Action<IGame>? GameStopped { add { } remove { } }

    public TileFactory Factory { get; }

    public Tile At(int x, int y, int z, int w = 0, int icon = 0, char type = TileType.ClassicTile) =>
        Factory.Create(new(x, y, z, w), icon, type, TileSize.Normal);

    /// <summary>
    /// Raises the event on the appEvents that the counter was built with; the tile is made only to
    /// fill the argument.
    /// </summary>
    public void CountMove() => appEvents.InvokeTileMovedToHand(At(0, 0, 0), tappedByPlayer: true);
}
