/*
 * Renders the recordings to Ogg Vorbis files and measures what is stored. With make, each
 * recording is synthesised, scaled to its loudness and written, then Check runs; with check, only
 * the measuring is done. Check reads the files back, so it judges the sound after encoding, and
 * its result becomes the exit code: 0 when all is well, 1 on faults. Other arguments print the
 * usage and give 2.
 */
using Sounds;

const string Folder = "content/sounds";

switch (args)
{
    case ["make"]:
        Directory.CreateDirectory(Folder);
        Parallel.ForEach(Recording.All, Make);
        return Check();
    case ["check"]:
        return Check();
    default:
        Console.WriteLine("""
            Run in the root of the repository:
              make     makes all sounds anew and checks them
              check    measures the stored sounds
            """);
        return 2;
}

static string PathOf(Recording recording) => Path.Combine(Folder, recording.Name + ".ogg");

static void Make(Recording recording)
{
    var track = recording.Make();
    // The missing decibels become a factor: from -29 to -23 LUFS it is 10^(6 / 20), about 2.
    track.Scale(Math.Pow(10, (recording.Lufs - recording.Measure(track)) / 20));
    VorbisFile.Write(PathOf(recording), track, recording.Quality);
}

static int Check()
{
    var faults = 0;
    Console.WriteLine($"{"sound",-12} {"seconds",8} {"kbit/s",7} {"LUFS",6} {"peak dB",8} {"ends dB",8}");
    var musicLength = 0;
    foreach (var recording in Recording.All)
    {
        var track = VorbisFile.Read(PathOf(recording));
        var loudness = recording.Measure(track);
        var peak = Decibels(track.Channels.SelectMany(channel => channel));
        var ends = Decibels(track.Channels.SelectMany(channel => (float[])[channel[0], channel[^1]]));
        var rate = new FileInfo(PathOf(recording)).Length * 8 / track.Seconds / 1000;
        Console.WriteLine($"{recording.Name,-12} {track.Seconds,8:0.000} {rate,7:0} {loudness,6:0.0} {peak,8:0.0} {ends,8:0}");

        Expect(Math.Abs(loudness - recording.Lufs) < 0.5, $"loudness is not {recording.Lufs} LUFS");
        Expect(peak < -1, "clips");
        Expect(ends < (recording.IsMusic ? -70 : -45), "clicks at its start or end");
        if (recording.IsMusic)
        {
            // The first music clip sets the length that the others have to match to the sample.
            musicLength = musicLength == 0 ? track.Samples : musicLength;
            Expect(track.Samples == musicLength, "differs in length from the other music");
        }
    }
    Console.WriteLine(faults == 0 ? "all sounds are good" : $"{faults} faults");
    return faults == 0 ? 0 : 1;

    void Expect(bool good, string fault)
    {
        if (good)
            return;
        faults++;
        Console.WriteLine($"  {fault}");
    }
}

// The floor of 1e-6 turns silence into -120 dB instead of minus infinity.
static double Decibels(IEnumerable<float> samples) => 20 * Math.Log10(Math.Max(1e-6, samples.Max(Math.Abs)));
