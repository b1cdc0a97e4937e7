namespace Engine.Tests;

public class SoundTests
{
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
        Assert.Equal((int)Math.Round(seconds * 44100) * 2, first.Count);
        Assert.InRange(first.Max(), 0.1f, 1);
        Assert.True(first.Zip(Read(), (a, b) => Math.Abs(a - b)).Max() < 0.0001f);

        List<float> Read()
        {
            var all = new List<float>();
            var buffer = new float[2048];
            for (int read; (read = samples.Read(buffer)) > 0;) all.AddRange(buffer.AsSpan(0, read));
            return all;
        }
    }

    [Fact]
    public void A_sound_that_cannot_be_read_is_logged_once_and_the_others_play()
    {
        var recorder = new Recorder();
        using var host = new TestHost(new() { SoundDevice = recorder });
        host.Frame(0);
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
        Assert.Equal(3, host.Log.Count(line => line.Kind == LogKind.Error));
    }
}
