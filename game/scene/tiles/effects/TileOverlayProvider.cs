/*
 * Turns an overlay type into an overlay under the given parent, by handing the call to the factory
 * or pool that serves the type.
 */
using Engine;

namespace Tiles;

public sealed class TileOverlayProvider(
    TileBoosterTransformFXController.Factory tileBoosterTransformOverlayFactory,
    TileOverlayPool<TileBoosterDestructionFXController> destructionOverlays,
    TileOverlayPool<TileGoldenFXController> goldenOverlays) : ITileOverlayProvider
{
    public BaseTileOverlay? Create(SceneObject parent, TileOverlayType tileOverlayType)
    {
        switch (tileOverlayType)
        {
            case TileOverlayType.BoosterTransform:
                return tileBoosterTransformOverlayFactory.Create(parent);
            case TileOverlayType.BoosterDestruction:
                return destructionOverlays.Create(parent);
            case TileOverlayType.Golden:
                return goldenOverlays.Create(parent);
            // None lands here too: it is logged as out of range and gives null, so callers must
            // check the result.
            default:
                Log.Exception(new ArgumentOutOfRangeException(nameof(tileOverlayType), tileOverlayType, null));
                return null;
        }
    }
}
