using Engine;

namespace Tiles;

/// <summary>For games outside of any event.</summary>
public sealed class EmptyGoldenTilesFactory : IFactory<IBoard, GoldenTiles>
{
    public GoldenTiles Create(IBoard board) => new(new());
}
