using System.Numerics;

namespace Engine;

public sealed class Line : Visual
{
    public IReadOnlyList<Vector3> Points { get; set; } = [];

    public float Width { get; set; } = 1;

    protected internal override void Build(MeshBuilder mesh) => throw new NotImplementedException();
}
