using System.Numerics;

namespace Engine;

/// <summary>A picture with its size in canvas units. SVG art is rasterised at first use.</summary>
public sealed class Sprite
{
    Sprite(string name, Vector2 size, Edges border, Vector2 pivot) => (Name, Size, Border, Pivot) = (name, size, border, pivot);

    public string Name { get; }

    public Vector2 Size { get; }

    public Edges Border { get; }

    public Vector2 Pivot { get; }

    public Texture Texture => throw new NotImplementedException();

    /// <summary>Path as for <see cref="Content"/>; the border stays unstretched in a sliced image.</summary>
    public static Sprite Svg(string path, float width, float height, Edges border = default) =>
        new(path, new(width, height), border, new(0.5f));

    public static Sprite From(Texture texture, Vector2 pivot) => throw new NotImplementedException();
}
