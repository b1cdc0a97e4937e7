/*
 * Saves a track as an Ogg Vorbis file and loads one back. Writing sends samples to the encoder,
 * its packets to the Ogg stream and the stream's finished pages to the file, so each stage is
 * drained before more samples go in. Reading decodes the whole file into memory at once.
 */
using NVorbis;
using OggVorbisEncoder;

namespace Sounds;

static class VorbisFile
{
    const int Chunk = 1024;

    public static void Write(string path, Track track, float quality)
    {
        using var file = File.Create(path);
        var info = VorbisInfo.InitVariableBitRate(track.Channels.Length, Track.Rate, quality);
        // One serial number for all, so that the same sound always makes the same file.
        var stream = new OggStream(1);
        stream.PacketIn(HeaderPacketBuilder.BuildInfoPacket(info));
        stream.PacketIn(HeaderPacketBuilder.BuildCommentsPacket(new Comments()));
        stream.PacketIn(HeaderPacketBuilder.BuildBooksPacket(info));
        // Forced out so that the sound packets begin on a fresh page, as Vorbis requires.
        WritePages(stream, file, force: true);

        var state = ProcessingState.Create(info);
        // The encoder swallows half a block at the start: let it be silence.
        state.WriteData([new float[Chunk], new float[Chunk]], Chunk, 0);
        for (var start = 0; start < track.Samples; start += Chunk)
        {
            // The last chunk may be short: 2500 samples go in as 1024, 1024 and 452.
            state.WriteData(track.Channels, Math.Min(Chunk, track.Samples - start), start);
            WritePackets(state, stream, file);
        }
        state.WriteEndOfStream();
        WritePackets(state, stream, file);
        // Unforced calls leave a partly filled page waiting; this one empties it.
        WritePages(stream, file, force: true);
    }

    public static Track Read(string path)
    {
        using var reader = new VorbisReader(path);
        // The constructor multiplies by the rate again and rounds, which restores the exact sample
        // count.
        var track = new Track((double)reader.TotalSamples / Track.Rate);
        var samples = new float[track.Samples * reader.Channels];
        for (int count = 0, read; (read = reader.ReadSamples(samples, count, samples.Length - count)) > 0;)
            count += read;
        // Samples come interleaved: in stereo, index 5 is sample 2 of the right channel.
        for (var i = 0; i < samples.Length; i++)
            track.Channels[i % reader.Channels][i / reader.Channels] = samples[i];
        return track;
    }

    static void WritePackets(ProcessingState state, OggStream stream, Stream file)
    {
        while (!stream.Finished && state.PacketOut(out var packet))
        {
            stream.PacketIn(packet);
            WritePages(stream, file, force: false);
        }
    }

    static void WritePages(OggStream stream, Stream file, bool force)
    {
        while (stream.PageOut(out var page, force))
        {
            file.Write(page.Header);
            file.Write(page.Body);
        }
    }
}
