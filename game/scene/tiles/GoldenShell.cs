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
    /// <summary>Null once it was collected, too.</summary>
    TileGoldenFXController? goldenFXController;

    public bool IsWorn => goldenFXController != null;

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

    /// <summary>Sends the shell to the counter, where it arrives even when the tile is matched meanwhile. False when there is none to send.</summary>
    public bool Collect(Tile tile, Action? arrived)
    {
        if (!tile.IsGoldenTile || goldenFXController is not { } overlay) return false;
        goldenFXController = null;
        // Off the board it looks as if covered.
        overlay.ToggleGrey(false);
        overlay.DoCollectAnimation().Forget();
        face.EnableRenderer(true);
        MoveToCounter(tile, overlay, arrived).Forget();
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

    async Task MoveToCounter(Tile tile, TileGoldenFXController overlay, Action? arrived)
    {
        await overlay.MoveSelfToTileCounter(counter.CounterPosition);
        // The counter goes with its screen, and takes along what flies to it.
        if (!overlay.Exists()) return;
        overlay.Object.MoveUnder(parent);
        overlay.Dispose();
        tile.SetGoldenTileEnabled(false);
        tile.SetGoldenTileViewEnabled(true);
        arrived?.Invoke();
    }

    void ReportRemoved(string reason)
    {
        Report(reason, 1);
        Report("golden_tiles_remaining", -1);
    }

    void Report(string key, int change) => appEvents.InvokeLiveOpDataChange(new(key, change, ShouldOverride: false));
}
