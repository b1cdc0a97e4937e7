using Engine;

namespace Tiles;

/// <summary>Strikes the tiles that the destruction booster has chosen. There is no storm to be seen yet, so they go at once.</summary>
public sealed class DestructionBoosterController : Component
{
    public Task Act(IReadOnlyList<BaseTileView> targetTileViews)
    {
        foreach (var tile in targetTileViews.Select(view => view.Tile!).ToList())
        {
            tile.InvokeCollectedByDestruction();
            tile.State = TileStates.Destroyed;
        }
        return Task.CompletedTask;
    }
}
