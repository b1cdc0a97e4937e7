using System.Numerics;

namespace Engine;

/// <summary>A picture with its size in canvas units. SVG art is rasterised at first use.</summary>
public sealed class Sprite
{
    Sprite(string name, Vector2 size, Edges border, Vector2 pivot, Texture? source = null, Func<byte[]>? packed = null) =>
        (Name, Size, Border, Pivot, Source, PackedArt) = (name, size, border, pivot, source, packed);

    public string Name { get; }

    public Vector2 Size { get; }

    public Edges Border { get; }

    public Vector2 Pivot { get; }

    /// <summary>Null: the art is a file of the content.</summary>
    internal Texture? Source { get; }

    /// <summary>The art is a PNG, JPEG or WebP picture that is read from here.</summary>
    internal Func<byte[]>? PackedArt { get; }

    /// <summary>Path as for <see cref="Content"/>; the border stays unstretched in a sliced image.</summary>
    public static Sprite Svg(string path, float width, float height, Edges border = default) =>
        new(path, new(width, height), border, new(0.5f));

    public static Sprite From(Texture texture, Vector2 pivot) => new("", new(texture.Size.X, texture.Size.Y), default, pivot, texture);

    /// <summary>The same art for another size: only enlarged, it would look soft.</summary>
    public Sprite PaintedFor(Vector2 size) => new(Name, size, Border, Pivot, Source, PackedArt);

    /// <summary>Paints it beside the frames, and keeps it until it is drawn, so that a screen which comes later need not wait for it.</summary>
    public void PaintAhead()
    {
        if (Source == null) Ambient.Get<Renderer>().Await(this);
    }

    /// <summary>Paints it beside the frames, and ends when nobody has to wait for it.</summary>
    public Task Paint() => Source == null ? Ambient.Get<Renderer>().Prepare(this) : Task.CompletedTask;

    internal static Sprite Packed(string name, Func<byte[]> art, Vector2 size, Edges border) => new(name, size, border, new(0.5f), packed: art);
}
