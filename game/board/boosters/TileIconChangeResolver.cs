using Engine;

namespace Tiles;

/// <summary>
/// Tells a tile view when it may show its tile's new icon. One from the transform booster shows up under the
/// booster's animation and not before it.
/// </summary>
public sealed class TileIconChangeResolver : IDisposable
{
    const double SecondsBetweenLooks = 0.01;

    readonly Tile tile;
    bool resolved = true;

    public TileIconChangeResolver(Tile tile)
    {
        this.tile = tile;
        tile.IconChanged += OnIconChanged;
    }

    public event Action<Tile>? IconChanged;

    /// <summary>The animation covers the tile.</summary>
    public void Resolve() => resolved = true;

    public void Dispose()
    {
        tile.IconChanged -= OnIconChanged;
        IconChanged = null;
        resolved = true;
    }

    void OnIconChanged(Tile changed, bool animate)
    {
        if (changed.TileIcon == TileTransformBoosterIconData.Id) resolved = false;
        if (resolved || !animate) IconChanged?.Invoke(changed);
        else ReportWhenResolved(changed).Forget();
    }

    async Task ReportWhenResolved(Tile changed)
    {
        while (!resolved) await Wait.Seconds(SecondsBetweenLooks);
        IconChanged?.Invoke(changed);
    }
}
