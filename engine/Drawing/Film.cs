using Newtonsoft.Json.Linq;
using SkiaSharp;

namespace Engine;

/// <summary>
/// One showing of a film: a packed file with the pictures "frames/...", which are shown in the order of their names, the
/// rate in "film.json" and perhaps a "sound".
/// </summary>
sealed class Film
{
    const int MostFrames = 20_000;
    const int MostBytes = 32 << 20;

    readonly PackedFile file;
    readonly string[] frames;
    readonly Texture texture;
    SKBitmap shown;
    SKBitmap next;

    public Film(string path)
    {
        file = PackedFile.Open(path);
        frames = [.. file.Paths.Where(name => name.StartsWith("frames/", StringComparison.Ordinal)).Order(StringComparer.Ordinal)];
        if (frames.Length is 0 or > MostFrames) throw new InvalidDataException("It is no film.");
        using var about = new StreamReader(new MemoryStream(file.Read("film", MostBytes)));
        Rate = (float?)JObject.Parse(about.ReadToEnd())["rate"] is >= 1 and <= 60 and var rate ? rate : throw new InvalidDataException("It has no rate.");
        if (file.Has("sound")) Sound = new("film", () => file.Read("sound", MostBytes));

        var size = Texture.SizeOf(file.Read(frames[0], MostBytes)) ?? throw new InvalidDataException("Its pictures cannot be read.");
        (shown, next) = (Blank(size), Blank(size));
        texture = new(new Spot(size.X, size.Y, canvas => canvas.DrawBitmap(shown, 0, 0, SKSamplingOptions.Default)));
    }

    /// <summary>Pictures a second.</summary>
    public float Rate { get; }

    public double Length => frames.Length / Rate;

    public Sound? Sound { get; }

    public Texture Texture => texture;

    /// <summary>Reads a picture while the one before is shown. Runs beside the frames.</summary>
    public void Decode(int frame)
    {
        using var data = SKData.CreateCopy(file.Read(frames[frame], MostBytes));
        using var codec = SKCodec.Create(data) ?? throw new InvalidDataException("It holds something else than pictures.");
        if (codec.GetPixels(next.Info, next.GetPixels()) != SKCodecResult.Success) throw new InvalidDataException("One of its pictures cannot be read.");
    }

    /// <summary>Shows what was decoded last.</summary>
    public void Turn()
    {
        (shown, next) = (next, shown);
        texture.Spot.IsStale = true;
    }

    static SKBitmap Blank(Int2 size)
    {
        var bitmap = new SKBitmap(new SKImageInfo(size.X, size.Y, SKColorType.Rgba8888, SKAlphaType.Premul));
        bitmap.Erase(SKColors.Transparent);
        return bitmap;
    }
}
