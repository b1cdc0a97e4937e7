using Engine;

namespace Tiles;

/// <summary>
/// The shell over the face of a golden tile. It breaks off in steps, or flies to the counter when the tile is taken;
/// running events hear of both.
/// </summary>
sealed class GoldenShell(
    SceneObject parent,
    TileViewBodyFXController face,
    ITileOverlayProvider tileOverlayProvider,
    GoldenTileGameScreenCounterPositionProvider counter,
    AppEvents appEvents)
{
    TileGoldenFXController? goldenFXController;

    /// <summary>The counter has got the shell.</summary>
    public event Action? Arrived;

    /// <summary>It covers the face and was not collected.</summary>
    public bool IsWorn => goldenFXController is { IsCollected: false };

    /// <summary>The tile comes to the board with its shell.</summary>
    public void Deal(Tile tile)
    {
        SetEnabled(tile, true);
        Report("golden_tiles_total", 1);
        Report("golden_tiles_remaining", 1);
    }

    public void SetEnabled(Tile tile, bool enabled)
    {
        if (!enabled || tile.TileType == TileType.Match4)
        {
            Release();
        }
        else if (goldenFXController == null)
        {
            goldenFXController = tileOverlayProvider.Create(parent, TileOverlayType.Golden) as TileGoldenFXController;
            goldenFXController?.Setup(tile.TileType, face.IconTexture, tile.IsDarkened);
        }

        // Without an overlay the face must go on showing the tile.
        face.EnableRenderer(goldenFXController == null);
    }

    public void ToggleGrey(bool isUnderneathOtherTile) => goldenFXController?.ToggleGrey(isUnderneathOtherTile);

    public void OnChippingPhaseChanged(Tile tile, bool shouldPlayChippingParticles)
    {
        if (tile.IsGoldenTile && goldenFXController != null) Chip(tile, goldenFXController, shouldPlayChippingParticles).Forget();
    }

    /// <summary>Sends the shell to the counter. False when there is none to send.</summary>
    public bool Collect(Tile tile)
    {
        if (!tile.IsGoldenTile || goldenFXController is not { IsCollected: false } overlay) return false;
        // Off the board it looks as if covered.
        overlay.ToggleGrey(false);
        overlay.DoCollectAnimation().Forget();
        face.EnableRenderer(true);
        MoveToCounter(tile, overlay).Forget();
        ReportRemoved("golden_tiles_collected");
        return true;
    }

    public void Release()
    {
        var overlay = goldenFXController;
        goldenFXController = null;
        overlay?.Dispose();
    }

    async Task Chip(Tile tile, TileGoldenFXController overlay, bool shouldPlayChippingParticles)
    {
        if (shouldPlayChippingParticles) overlay.PlayChippingParticles();
        if (tile.ChippingPhase <= 0)
        {
            tile.SetGoldenTileEnabled(false);
            ReportRemoved("golden_tiles_degraded");
        }

        await overlay.SetChippingPhase(TileGoldenFXController.MaxFragments - tile.ChippingPhase);
        if (tile.ChippingPhase <= 0) tile.SetGoldenTileViewEnabled(false);
    }

    /// <summary>Also ends when the view goes back to its pool on the way: the counter must hear of every tile.</summary>
    async Task MoveToCounter(Tile tile, TileGoldenFXController overlay)
    {
        await overlay.MoveSelfToTileCounter(counter.CounterPosition);
        tile.SetGoldenTileEnabled(false);
        tile.SetGoldenTileViewEnabled(true);
        Arrived?.Invoke();
    }

    void ReportRemoved(string reason)
    {
        Report(reason, 1);
        Report("golden_tiles_remaining", -1);
    }

    void Report(string key, int change) => appEvents.InvokeLiveOpDataChange(new(key, change, ShouldOverride: false));
}
