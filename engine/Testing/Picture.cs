namespace Engine;

/// <summary>A drawn frame, to save or to read pixels from.</summary>
public sealed class Picture(int width, int height, byte[] pixels)
{
    public Int2 Size => new(width, height);

    /// <summary>y goes up.</summary>
    public Color this[int x, int y]
    {
        get
        {
            var at = ((height - 1 - y) * width + x) * 4;
            return new(pixels[at] / 255f, pixels[at + 1] / 255f, pixels[at + 2] / 255f, pixels[at + 3] / 255f);
        }
    }

    /// <summary>As PNG.</summary>
    public void Save(string path) => throw new NotImplementedException(path);
}
