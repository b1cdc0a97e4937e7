/*
 * Makes sounds from formulas, as WAV files in memory, so that tests know the value of each sample.
 * Tone builds on Of, which turns values into 16-bit samples and has File put the header before
 * them.
 */
using System.Runtime.InteropServices;
using System.Text;

namespace Engine.Tests;

static class Wave
{
    /// <summary>A stereo sound of 44100 frames a second, made from its value at each frame.</summary>
    public static Sound Of(double seconds, Func<int, (float Left, float Right)> at) => new("wave", () =>
    {
        // Values go from -1 to just below 1, as 1 itself would not fit into a short; 0.5 becomes
        // 16384. The function is called twice for each frame, so it should depend on nothing but
        // the index.
        var samples = Enumerable.Range(0, (int)Math.Round(seconds * VoiceMix.Rate))
            .SelectMany(i => (short[])[(short)(at(i).Left * 32768), (short)(at(i).Right * 32768)]).ToArray();
        return File(MemoryMarshal.AsBytes<short>(samples));
    });

    public static Sound Tone(double seconds, float level = 0.5f) => Of(seconds, _ => (level, level));

    public static byte[] File(ReadOnlySpan<byte> samples)
    {
        var file = new MemoryStream();
        using var writer = new BinaryWriter(file, Encoding.ASCII);
        writer.Write("RIFF"u8);
        // The size of what follows this field: 36 more bytes of header, then the samples.
        writer.Write(36 + samples.Length);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        // Plain PCM with two channels of 16 bits, so a frame takes 4 bytes.
        writer.Write((short)1);
        writer.Write((short)2);
        writer.Write(VoiceMix.Rate);
        writer.Write(VoiceMix.Rate * 4);
        writer.Write((short)4);
        writer.Write((short)16);
        writer.Write("data"u8);
        writer.Write(samples.Length);
        writer.Write(samples);
        return file.ToArray();
    }
}
