using Engine;

namespace Tiles;

/// <summary>The views of tiles with their pools, and where they stand.</summary>
public sealed class TileViewsInstaller(MainGame mainGame) : IInstaller
{
    public void Install(Container container)
    {
        container.Single<TileBoosterTransformFXController.Factory>()
            .With(() => container.Instantiate(TileBoosterTransformFXController.Template, mainGame.OverlayParent));
        container.Single<TileOverlayPool<TileBoosterDestructionFXController>>()
            .With(() => container.Instantiate(TileBoosterDestructionFXController.Template, mainGame.OverlayParent));
        // An event that ends meanwhile leaves the tiles of this scene as they are.
        var golden = new Lazy<ITemplate<TileGoldenFXController>>(() => container.Get<LiveOpsEventPrefabProvider>()
            .GetPrefab(container.Get<GoldenTileFacade>(), nameof(TileGoldenFXController), TileGoldenFXController.Template));
        container.Single<TileOverlayPool<TileGoldenFXController>>().With(() => container.Instantiate(golden.Value, mainGame.OverlayParent));
        container.Single<TileViewProvider>();
        BindPool(TileType.ClassicTile, TileViewClassic.Template);
        BindPool(TileType.Match4, TileViewMatch4.Template);
        BindPool(TileType.Teleporting, TileViewTeleporter.Template);
        container.Single<GoldenTileGameScreenCounterPositionProvider>();
        container.Single<TileOverlayProvider>().As<ITileOverlayProvider>();
        container.Single<TileColorsContainer>();
        container.Single<TileColorProvider>();
        // The deeper tiles of a stack look out above the top one, so that its height shows.
        container.Instance(new TileViewSettings { OffsetPerStackDepth = new(0, 13, 30) });
        container.Single<TileWorldPositionsProvider>().As<ITileWorldPositionsProvider>();
        container.Single<FixedSizeTileWorldPositionProviderRotatedTiles>().As<ITileWorldPositionProviderBoard>();
        container.Single<TileWorldPositionProviderHandFromMainGame>().As<ITileWorldPositionProviderHand>();

        void BindPool(char tileType, ITemplate<BaseTileView> template) =>
            container.Single<TileViewPool>().With(tileType, () => container.Instantiate(template, mainGame.TilesParent));
    }
}
