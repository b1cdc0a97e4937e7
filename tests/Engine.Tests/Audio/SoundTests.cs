/*
 * Checks the decoding of sounds and how speakers play them, using stored Vorbis files and
 * generated waves. Sounds are either opened and read directly or given to speakers in a host whose
 * device is a Recorder; there a frame passes on what the speakers want, and Listen then draws the
 * mixed samples.
 */
namespace Engine.Tests;

public class SoundTests
{
    /// <summary>
    /// The sound files lie in the output folder of the tests.
    /// </summary>
    static byte[] Stored(string name) => File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "content", "sounds", name));

    /// <summary>The short one is decoded at once, the long one while it plays.</summary>
    [Theory]
    [InlineData("tap.ogg", 0.3f)]
    [InlineData("music-1a.ogg", 48f)]
    public void Vorbis_files_give_all_their_samples_each_time(string file, float seconds)
    {
        var sound = new Sound(file, () => Stored(file));
        Assert.Equal(seconds, sound.Length, 0.0001f);

        var samples = sound.Open();
        var first = Read();
        samples.Rewind();
        // Two floats for each frame: 0.3 seconds are 13230 frames and 26460 floats.
        Assert.Equal((int)Math.Round(seconds * 44100) * 2, first.Count);
        Assert.InRange(first.Max(), 0.1f, 1);
        // The second pass, after the rewind, has to give the same samples as the first.
        Assert.True(first.Zip(Read(), (a, b) => Math.Abs(a - b)).Max() < 0.0001f);

        List<float> Read()
        {
            var all = new List<float>();
            var buffer = new float[2048];
            // Read returns the number of floats it wrote, and zero at the end.
            for (int read; (read = samples.Read(buffer)) > 0;) all.AddRange(buffer.AsSpan(0, read));
            return all;
        }
    }

    /// <summary>What is decoded while it plays was left alone for as long as nobody heard it.</summary>
    [Fact]
    public void Music_that_joins_late_is_in_step()
    {
        var recorder = new Recorder();
        using var host = new TestHost(new() { SoundDevice = recorder });
        host.Frame(0);
        // The first layer has volume 1 and the second 0, so the second runs unheard.
        Speaker[] layers = [.. Enumerable.Range(0, 2).Select(i => new Speaker { Sound = new("music", () => Stored("music-1a.ogg")), Volume = 1 - i })];
        host.App.Scenes.Lasting.Root.Add(new SceneObject("layers") { Components = layers });
        foreach (var layer in layers) layer.Play();
        host.Frame(0.02);
        recorder.Listen(500_000);

        // Both together are twice as loud as one of them.
        layers[1].Volume = layers[0].Volume = 0.25f;
        host.Frame(0.02);
        // These frames let the change of volume settle before the comparison.
        recorder.Listen(5000);
        var both = recorder.Listen(2000).Left;
        Assert.True(both.Max() > 0.01f);
        var alone = new Sound("music", () => Stored("music-1a.ogg")).Open();
        var samples = new float[2 * 507_000];
        // Read may give less than asked for, so it is repeated until the 500,000 + 5000 + 2000
        // frames heard so far are there.
        for (int at = 0, read; at < samples.Length && (read = alone.Read(samples.AsSpan(at))) > 0;) at += read;
        // Two layers at 0.25 add up to half the plain samples. A layer that is out of step would
        // not match them from frame 505,000 on.
        Assert.True(both.Select((sample, i) => Math.Abs(sample - samples[2 * (505_000 + i)] / 2)).Max() < 0.05f * both.Max());
    }

    [Fact]
    public void A_sound_that_cannot_be_read_is_logged_once_and_the_others_play()
    {
        var recorder = new Recorder();
        using var host = new TestHost(new() { SoundDevice = recorder });
        host.Frame(0);
        // No data at all, a RIFF mark with nonsense behind it, a Vorbis file cut short, and one
        // good tone.
        Speaker[] speakers =
        [
            new() { Sound = new("missing", () => null) },
            new() { Sound = new("text", () => "RIFFraff"u8.ToArray()) },
            new() { Sound = new("half", () => Stored("tap.ogg")[..3000]) },
            new() { Sound = Wave.Tone(1) },
        ];
        host.App.Scenes.Lasting.Root.Add(new SceneObject("speakers") { Components = speakers });
        foreach (var speaker in speakers) speaker.Play();
        host.Frame(0.02);
        Assert.Equal([false, false, false, true], speakers.Select(speaker => speaker.IsPlaying));
        Assert.Equal(0.5f, recorder.Listen(100).Left[50], 0.01f);
        // One error for each of the three broken sounds.
        Assert.Equal(3, host.Log.Count(line => line.Kind == LogKind.Error));
    }
}
