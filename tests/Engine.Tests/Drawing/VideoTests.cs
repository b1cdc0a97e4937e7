/*
 * Checks that a film shows its pictures and plays its sound in time, and reports its end or its
 * failure once. The constructor puts a Video, a Speaker and an Image on one object and points the
 * video at a file in the host's data folder. A test fills that file through Write, calls Play and
 * moves the host's time forward. Both callbacks of the video add to the list ends, which is
 * compared with the expected reports.
 */
namespace Engine.Tests;

public sealed class VideoTests : IDisposable
{
    static readonly Color Red = new(1, 0, 0);
    static readonly Color Blue = new(0, 0, 1);

    readonly TestHost host = new();
    readonly Video video;
    readonly Image screen;
    /// <summary>
    /// xUnit builds a new instance for each test case, so this starts empty; a repeated report
    /// would show as a second entry.
    /// </summary>
    readonly List<string> ends = [];

    public VideoTests()
    {
        video = host.Show(new Template<Video>(video => new("Film") { Box = { Size = new(100) }, Components = [video, new Speaker(), new Image()] }));
        screen = video.Object.Get<Image>()!;
        video.Ended = () => ends.Add("ended");
        video.Failed = reason => ends.Add("failed");
        video.Source = Path.Combine(host.App.Files.DataFolder, "test.film");
    }

    public void Dispose() => host.Dispose();

    /// <summary>Large pictures have a texture of their own.</summary>
    [Theory]
    [InlineData(40)]
    [InlineData(1500)]
    public void A_film_shows_its_pictures_in_time_and_ends_once(int width)
    {
        Write(("film.json", """{"rate": 2}"""), ("frames/01.png", Packed.Picture(width, 40, Red)), ("frames/02.png", Packed.Picture(width, 40, Blue)));
        // Must follow Write, which takes Source as a plain file path.
        video.Source = "file://" + video.Source;
        video.Play();
        screen.Texture = video.Texture;

        // At rate 2 a picture lasts 0.5 s: 0.4 s falls in the first, 0.7 s in the second, and 1.1
        // s is past the end at 1.0 s, where the last picture stays on screen.
        host.Advance(0.4);
        Assert.Equal((Red, 0), (host.Draw()[270, 480], video.Frame));
        host.Advance(0.3);
        Assert.Equal((Blue, 1), (host.Draw()[270, 480], video.Frame));
        host.Advance(0.4);
        Assert.Equal((Blue, false), (host.Draw()[270, 480], video.IsPlaying));
        host.Advance(2);
        Assert.Equal(["ended"], ends);
    }

    [Fact]
    public void A_film_and_its_sound_wait_while_the_window_is_minimised()
    {
        Write(("film.json", """{"rate": 1}"""), ("frames/1.png", Packed.Picture(8, 8, Red)), ("sound.wav", Wave.File(new byte[VoiceMix.Rate * 4])));
        video.Play();
        host.Advance(0.5);
        host.Pause(true);
        // These 10 s must not count: the 1 s film then stands at 0.9 s after the next step and
        // ends at 1.1 s.
        host.Advance(10);
        Assert.True(video.IsPlaying);

        host.Pause(false);
        host.Advance(0.4);
        Assert.Equal((true, true), (video.IsPlaying, video.Object.Get<Speaker>()!.IsPlaying));
        host.Advance(0.2);
        Assert.Equal(["ended"], ends);
    }

    [Fact]
    public void What_cannot_be_played_says_so_once()
    {
        var picture = Packed.Picture(8, 8, Red);
        // Run from last to first, so the path without a file comes last. Where the second picture
        // is cut short or differs in size, rate 10 makes it due at 0.1 s, well within the second
        // that is advanced.
        Action[] faults =
        [
            () => video.Source += ".missing",
            () => File.WriteAllText(video.Source, "no film"),
            () => Write(("film.json", """{"rate": 0}"""), ("frames/1.png", picture)),
            () => Write(("film.json", """{"rate": 1}""")),
            () => Write(("film.json", """{"rate": 10}"""), ("frames/1.png", picture), ("frames/2.png", picture[..30])),
            () => Write(("film.json", """{"rate": 10}"""), ("frames/1.png", picture), ("frames/2.png", Packed.Picture(9, 8, Red))),
        ];
        foreach (var fault in faults.Reverse())
        {
            fault();
            video.Play();
            Assert.Empty(ends);
            host.Advance(1);
            Assert.Equal(["failed"], ends);
            Assert.False(video.IsPlaying);
            ends.Clear();
        }
    }

    [Fact]
    public void A_stopped_film_is_silent_and_one_that_nobody_sees_fails()
    {
        Write(("film.json", """{"rate": 1}"""), ("frames/1.png", Packed.Picture(8, 8, Red)));
        video.Play();
        video.Stop();
        video.Play();
        // Switching the object off stops the film without a report, though 2 s would have carried
        // it past its end.
        video.Object.Active = false;
        host.Advance(2);

        Assert.False(video.IsPlaying);
        Assert.Empty(ends);

        video.Play();
        Assert.Empty(ends);
        // Playing on an inactive object fails in the next frame, not inside Play.
        host.Frame(0.01);
        Assert.Equal(["failed"], ends);
    }

    void Write(params (string Path, object Content)[] files) => File.WriteAllBytes(video.Source, Packed.Bundle(files));
}
