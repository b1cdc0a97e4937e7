using Engine;

namespace Tiles;

public interface ITileOverlayProvider
{
    /// <summary>Null when there is no overlay of this type.</summary>
    BaseTileOverlay? Create(SceneObject parent, TileOverlayType tileOverlayType);
}
