/*
 * Tells a sound file's format by its first four bytes and reads rate, channels and frame count
 * without decoding. The constructor checks these and decides how Open gets its samples: from one
 * decoded array that all openings share, or from a new decoder each time. Only Vorbis offers a
 * stream, so WAV is stored at any length. What is thrown while reading is caught and logged by
 * Sound, which then uses Silence.
 */
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>What a sound file holds. Short sounds are decoded once, long ones each time while they play.</summary>
sealed class SoundData
{
    const float LongestStored = 10;

    readonly Func<ISamples> open;

    SoundData(int rate, int channels, long frames, Func<short[]> decode, Func<ISamples>? stream = null)
    {
        // Comes before Length is used, which divides by the rate.
        if (rate is <= 0 or > 192_000 || channels is <= 0 or > 8 || frames < 0) throw new InvalidDataException("The format makes no sense.");
        Rate = rate;
        Channels = channels;
        Frames = frames;
        var stored = new Lazy<short[]>(decode);
        // Needs Rate and Frames to be set already, through Length. A Vorbis file of 12 seconds is
        // streamed, one of 10 is stored. The array is decoded at the first opening, and each
        // StoredSamples keeps its own place in it.
        open = stream != null && Length > LongestStored ? stream : () => new StoredSamples(stored.Value);
    }

    public static SoundData Silence { get; } = new(VoiceMix.Rate, 1, 0, () => []);

    public int Rate { get; }

    public int Channels { get; }

    public long Frames { get; }

    public float Length => (float)Frames / Rate;

    /// <summary>Looks at the format only.</summary>
    public static SoundData Read(byte[] file) => file.AsSpan() switch
    {
        [(byte)'O', (byte)'g', (byte)'g', (byte)'S', ..] => ReadVorbis(file),
        [(byte)'R', (byte)'I', (byte)'F', (byte)'F', ..] => ReadWave(file),
        _ => throw new InvalidDataException("Neither WAV nor Ogg Vorbis."),
    };

    public ISamples Open() => open();

    /// <summary>The first page tells the format, the last one how many frames there were.</summary>
    static SoundData ReadVorbis(byte[] file)
    {
        var lastPage = file.AsSpan().LastIndexOf("OggS"u8);
        // In an Ogg page the 64-bit position follows four letters, a version byte and a flag byte,
        // hence the 6.
        var frames = BitConverter.ToInt64(file, lastPage + 6);
        // The first page has 28 bytes of header, then 7 that mark the packet and 4 of version:
        // channels are at 39, the rate at 40.
        return new(BitConverter.ToInt32(file, 40), file[39], frames, () => Decode(file, (int)frames * file[39]), () => new VorbisSamples(file));
    }

    static SoundData ReadWave(byte[] file)
    {
        int rate = 0, channels = 0;
        // Chunks begin after "RIFF", the size and "WAVE", 12 bytes in all.
        for (var start = 12; start + 8 <= file.Length;)
        {
            var chunk = file.AsSpan(start, 4);
            var content = start + 8;
            // Clamped, so that a file cut short plays as far as it goes.
            var length = Math.Clamp(BitConverter.ToInt32(file, start + 4), 0, file.Length - content);
            if (chunk.SequenceEqual("fmt "u8))
            {
                channels = BitConverter.ToInt16(file, content + 2);
                rate = BitConverter.ToInt32(file, content + 4);
                if (BitConverter.ToInt16(file, content) != 1 || BitConverter.ToInt16(file, content + 14) != 16) throw new InvalidDataException("Not 16-bit PCM.");
            }
            else if (chunk.SequenceEqual("data"u8) && channels > 0)
            {
                // Whole frames only: 10 bytes of stereo make 2 frames, and the last 2 bytes are
                // left out.
                var frames = length / 2 / channels;
                return new(rate, channels, frames, () => MemoryMarshal.Cast<byte, short>(file.AsSpan(content, frames * channels * 2)).ToArray());
            }

            // Chunks are padded to an even length: one of 5 bytes takes up 6.
            start = content + length + (length & 1);
        }

        throw new InvalidDataException("No samples.");
    }

    static short[] Decode(byte[] file, int count)
    {
        // The size comes from the header. If the decoder delivers less, the rest stays silent.
        var samples = new short[count];
        var reader = new VorbisSamples(file);
        var buffer = new float[4096];
        for (int start = 0, read; (read = reader.Read(buffer)) > 0; start += read)
        {
            // The clamp matters at full level: 1.0 becomes 32768, one more than a short can hold.
            for (var i = 0; i < read; i++) samples[start + i] = (short)Math.Clamp(buffer[i] * 32768, short.MinValue, short.MaxValue);
        }

        return samples;
    }
}
