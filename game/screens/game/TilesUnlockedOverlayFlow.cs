namespace Tiles;

/// <summary>Introduces the tile pictures that a new chapter brings.</summary>
public sealed class TilesUnlockedOverlayFlow
{
    /// <summary>There is nothing to show yet.</summary>
    public Task ShowTilesUnlockedOverlayFlow(int lastCompletedLevel) => Task.CompletedTask;
}
