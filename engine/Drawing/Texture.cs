namespace Engine;

/// <summary>A picture in memory that the drawing device can show.</summary>
public sealed class Texture(int width, int height) : IDisposable
{
    public Int2 Size => new(width, height);

    /// <summary>Rows from the bottom up.</summary>
    public void SetPixels(ReadOnlySpan<Color> rows) => throw new NotImplementedException();

    /// <summary>Null for what cannot be read or has more than 4096 pixels a side.</summary>
    public static Texture? Decode(ReadOnlySpan<byte> pngOrJpeg) => throw new NotImplementedException();

    public void Dispose() { }
}
