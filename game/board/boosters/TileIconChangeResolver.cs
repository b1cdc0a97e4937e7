namespace Tiles;

/// <summary>
/// Tells a tile view when it may show its tile's new icon. One from the transform booster shows up under the
/// booster's animation and not before it.
/// </summary>
public sealed class TileIconChangeResolver : IDisposable
{
    readonly Tile tile;
    bool resolved = true;
    bool isChangeWaiting;

    public TileIconChangeResolver(Tile tile)
    {
        this.tile = tile;
        tile.IconChanged += OnIconChanged;
    }

    public event Action<Tile>? IconChanged;

    /// <summary>The animation covers the tile.</summary>
    public void Resolve()
    {
        resolved = true;
        if (!isChangeWaiting) return;
        isChangeWaiting = false;
        IconChanged?.Invoke(tile);
    }

    public void Dispose()
    {
        tile.IconChanged -= OnIconChanged;
        IconChanged = null;
    }

    void OnIconChanged(Tile changed, bool animate)
    {
        if (changed.TileIcon == TileTransformBoosterIconData.Id) resolved = false;
        if (resolved || !animate) IconChanged?.Invoke(changed);
        else isChangeWaiting = true;
    }
}
