using NVorbis;

namespace Engine;

/// <summary>Decodes while it is read.</summary>
sealed class VorbisSamples(byte[] file) : ISamples
{
    readonly VorbisReader reader = new(new MemoryStream(file));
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
