namespace Tiles;

/// <summary>So many tiles of one icon are to be cleared.</summary>
public sealed class Goal(int tileIcon, int tilesCount)
{
    public event Action<int>? TilesCountChanged;

    public int TileIcon { get; } = tileIcon;
    public int InitialTilesCount { get; } = tilesCount;

    /// <summary>Tiles still to clear. The last match may clear more than were left.</summary>
    public int TilesCount { get; private set; } = tilesCount;

    public bool HasBeenAchieved => TilesCount < 1;

    public void DecreaseTilesCount(int step)
    {
        if (HasBeenAchieved) return;
        TilesCount -= step;
        TilesCountChanged?.Invoke(TilesCount);
    }
}
