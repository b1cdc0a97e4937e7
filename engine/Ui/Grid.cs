using System.Numerics;

namespace Engine;

public sealed class Grid : LayoutGroup
{
    public Vector2 CellSize { get; set; } = new(100);

    public int Columns { get; set; } = 1;
}
