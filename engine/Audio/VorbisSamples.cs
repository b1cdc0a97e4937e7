using NVorbis;

namespace Engine;

/// <summary>Decodes while it is read.</summary>
sealed class VorbisSamples(byte[] file) : ISamples
{
    // What is too loud is bent where all voices are added up.
    readonly VorbisReader reader = new(new MemoryStream(file)) { ClipSamples = false };
    long place;

    public int Read(Span<float> buffer)
    {
        // The reader may go on for some samples after the end.
        var left = reader.TotalSamples * reader.Channels - place;
        var count = reader.ReadSamples(buffer[..(int)Math.Min(buffer.Length, left)]);
        place += count;
        return count;
    }

    public void Rewind()
    {
        reader.SeekTo(0);
        place = 0;
    }
}
