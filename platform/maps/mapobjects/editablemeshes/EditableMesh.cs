using Engine;

namespace Halvark.Corvel.Parlo.Maps.MapObjects.EditableMeshes;

/// <summary>What a floor, a wall or a path was generated from. Running maps show only the result.</summary>
public sealed class EditableMesh : MapObjectBehaviour
{
    public enum MeshType
    {
        Floor = 0,
        Wall = 1,
        Path = 2,
    }

    public MeshType Type { get; set; }

    public WallSettings WallSettings { get; set; } = new();

    public PathSettings PathSettings { get; set; } = new();

    public FloorSettings FloorSettings { get; set; } = new();

    /// <summary>Shows the generated mesh.</summary>
    public Visual? MeshFilter { get; set; }

    public IReadOnlyList<Point> Points { get; set; } = [];
}
