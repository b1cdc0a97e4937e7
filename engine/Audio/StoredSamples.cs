/*
 * Reads from a decoded array that other instances may share, turning 16-bit values into floats
 * from -1 to just under 1.
 */
namespace Engine;

sealed class StoredSamples(short[] samples) : ISamples
{
    int place;

    public int Read(Span<float> buffer)
    {
        // At the end this is 0, which tells the caller that the sound is over.
        var count = Math.Min(buffer.Length, samples.Length - place);
        for (var i = 0; i < count; i++) buffer[i] = samples[place + i] / 32768f;
        place += count;
        return count;
    }

    public void Rewind() => place = 0;
}
