/*
 * Checks what a speaker does over time: when it ends, pauses, loops, falls silent and how loud it
 * is. Some tests use a host without a recorder and look at IsPlaying while the clock advances. The
 * others give the host a Recorder and alternate Frame, which passes on changes made to speakers,
 * with Listen, which draws the samples that result. That order matters, since a Play or a new
 * volume is heard after the next frame.
 */
namespace Engine.Tests;

public class SpeakerTests
{
    readonly Recorder recorder = new();

    /// <summary>
    /// The host plays into the recorder of this test, which is how Listen gets at the mix.
    /// </summary>
    TestHost Host() => new(new() { SoundDevice = recorder });

    /// <summary>
    /// Puts the speaker into the lasting scene without starting it, so a test can set it up first.
    /// </summary>
    static Speaker Add(TestHost host, Sound sound)
    {
        var speaker = new Speaker { Sound = sound };
        host.Frame(0);
        host.App.Scenes.Lasting.Root.Add(new SceneObject("speaker") { Components = [speaker] });
        return speaker;
    }

    [Theory]
    [InlineData(1, 0.5)]
    [InlineData(2, 0.25)]
    [InlineData(0.5, 1)]
    public void A_sound_ends_on_time_without_a_device(float pitch, double length)
    {
        // The length is 0.5 divided by the pitch. At pitch 1 the sound is begun anew at 0.25,
        // still plays at 0.74 and is over at 0.75.
        using var host = new TestHost();
        var speaker = Add(host, Wave.Tone(0.5));
        speaker.Pitch = pitch;
        Assert.False(speaker.IsPlaying);

        speaker.Play();
        host.Advance(length / 2);
        speaker.Play(); // begins anew
        Assert.True(speaker.IsPlaying);
        host.Advance(length - 0.01);
        Assert.True(speaker.IsPlaying);
        host.Advance(0.01);
        Assert.False(speaker.IsPlaying);
    }

    [Fact]
    public void A_still_game_wakes_as_soon_as_a_piece_of_music_has_ended()
    {
        using var host = new TestHost();
        var speaker = Add(host, Wave.Tone(2));
        speaker.Pitch = 0.5f;
        speaker.Play();
        // Two seconds at half pitch last four, so 0.02 are left. The game may rest exactly that
        // long, or the end would be noticed late.
        host.Advance(3.98);
        Assert.True(speaker.IsPlaying);
        Assert.Equal(0.02, host.App.RestsUntil!.Value - host.App.Clock.Time, 3);
        host.Frame(0.02);
        Assert.False(speaker.IsPlaying);
    }

    [Fact]
    public void Pauses_do_not_count_and_a_loop_that_is_switched_off_plays_to_its_end()
    {
        using var host = new TestHost();
        var speaker = Add(host, Wave.Tone(0.5));
        speaker.Play();
        // Place in the sound: 0.2 here, 0.3 before the game is paused and 0.4 after it. The two
        // waits of 3 seconds add nothing.
        host.Advance(0.2);
        speaker.Pause();
        Assert.False(speaker.IsPlaying);
        host.Advance(3);
        speaker.Play();
        host.Advance(0.1);
        host.Pause(true);
        host.Advance(3);
        // A paused game leaves IsPlaying true, unlike a paused speaker.
        Assert.True(speaker.IsPlaying);
        host.Pause(false);
        host.Advance(0.1);
        Assert.True(speaker.IsPlaying);

        speaker.Loops = true;
        // Ten seconds are twenty rounds, so the place is 0.4 again.
        host.Advance(10);
        Assert.True(speaker.IsPlaying);
        speaker.Loops = false;
        // The place is 0.45 now, and the next 0.1 passes the end at 0.5.
        host.Advance(0.05);
        Assert.True(speaker.IsPlaying);
        host.Advance(0.1);
        Assert.False(speaker.IsPlaying);
    }

    [Fact]
    public void What_starts_in_one_frame_starts_on_one_sample()
    {
        using var host = Host();
        var left = Add(host, Wave.Of(1, i => (0.25f, 0)));
        var right = Add(host, Wave.Of(1, i => (0, 0.25f)));
        var late = Add(host, Wave.Of(1, i => (0, 0.5f)));
        left.Play();
        // Samples are drawn between the two calls of Play, yet both sounds have to begin together
        // with the frame below.
        recorder.Listen(300);
        right.Play();
        host.Frame(0.02);
        // Comes after the frame, so it must not be heard on the right until the next one.
        late.Play();

        var heard = recorder.Listen(500);
        Assert.Equal(0.25f, heard.Left[0], 0.001f);
        Assert.Equal(heard.Left, heard.Right);
        host.Frame(0.02);
        // The 0.25 of the second speaker and the 0.5 of the late one.
        Assert.Equal(0.75f, recorder.Listen(1).Right[0], 0.001f);
    }

    [Fact]
    public void A_sound_goes_on_after_a_pause_where_it_was_and_nothing_clicks()
    {
        using var host = Host();
        // Its height tells the place, and its slope is less than a click.
        var speaker = Add(host, Wave.Of(1, i => (i / 88200f, 0)));
        var heard = new List<float>();
        void Play(int frames)
        {
            // The clock and the device advance by the same time, so a place in the sound can be
            // worked out from the frames played.
            host.Frame(frames / 44100.0);
            heard.AddRange(recorder.Listen(frames).Left);
        }

        speaker.Play();
        Play(20000);
        speaker.Pause();
        Play(5000);
        Assert.Equal(0, heard[^1]);
        speaker.Play();
        Play(5000);
        // 20000 frames before the pause and 5000 after it; the silent ones do not count.
        Assert.Equal(25000 / 88200f, heard[^1], 0.01f);
        speaker.Volume = 0.5f;
        Play(5000);
        Assert.Equal(30000 / 88200f / 2, heard[^1], 0.01f);
        speaker.Stop();
        Play(5000);
        Assert.Equal(0, heard[^1]);

        // The pause comes at a height of about 0.23. Falling to zero in one step would break this
        // limit, so starts, stops and changes of volume have to be gradual.
        Assert.True(heard.Zip(heard.Skip(1), (a, b) => Math.Abs(a - b)).Max() < 0.005f);
    }

    /// <summary>As the layers of the music, of which only some are heard at a time.</summary>
    [Theory]
    [InlineData(1, 1)]
    [InlineData(1.5f, 1)]
    [InlineData(1, 0.1)]
    public void A_sound_that_was_silent_for_a_while_is_in_step_with_the_others(float pitch, double length)
    {
        using var host = Host();
        var sound = Wave.Of(length, i => (i % 100 / 200f, 0));
        // One sounds on the left and the other on the right, so the two can be compared sample by
        // sample.
        var (heard, silent) = (Add(host, sound), Add(host, Wave.Of(length, i => (0, i % 100 / 200f))));
        foreach (var speaker in (Speaker[])[heard, silent]) (speaker.Pitch, speaker.Loops) = (pitch, true);
        silent.Volume = 0;
        heard.Play();
        silent.Play();
        for (var i = 0; i < 12; i++)
        {
            // Silent for three rounds, then heard for three, and so on.
            silent.Volume = i / 3 % 2;
            host.Frame(0.02);
            var (left, right) = recorder.Listen(3001);
            // The first round after a change is skipped, as the volume is still moving. Later the
            // right side must equal the left, or be zero while silent.
            if (i % 3 > 0) Assert.Equal(silent.Volume * left[1500], right[1500], 0.002f);
        }
    }

    [Fact]
    public void A_loop_has_no_gap_and_a_new_sound_starts_from_its_beginning()
    {
        using var host = Host();
        // 441 frames that rise from 0 to 0.44, so the height names the frame.
        var speaker = Add(host, Wave.Of(0.01, i => (i / 1000f, 0)));
        speaker.Loops = true;
        speaker.Play();
        host.Frame(0.02);
        // Across the seam, the last two frames of one round are followed directly by the first two
        // of the next.
        Assert.Equal([0.439f, 0.44f, 0, 0.001f], recorder.Listen(2 * 441).Left[439..443].Select(x => MathF.Round(x, 3)));

        speaker.Pause();
        // Setting a sound while paused, even the same one, must leave the speaker able to play and
        // loop.
        speaker.Sound = speaker.Sound;
        speaker.Play();
        host.Frame(0.02);
        recorder.Listen(882);
        Assert.True(speaker.IsPlaying);
    }

    [Fact]
    public void Levels_add_up_from_parent_to_child()
    {
        var all = new MixerGroup("All", "MasterVolume");
        var music = new MixerGroup("Music", "MusicVolume", all);
        var mixer = new Mixer(all, music);
        using var host = Host();
        var speaker = Add(host, Wave.Tone(100));
        speaker.Group = music;
        speaker.Play();

        float Heard()
        {
            host.Frame(0.02);
            // The last of 4410 frames, by which time a change of level has settled.
            return recorder.Listen(4410).Left[^1];
        }

        Assert.Equal(0.5f, Heard(), 0.001f);
        mixer.SetLevel("MusicVolume", -6);
        mixer.SetLevel("MasterVolume", -14);
        // Levels are decibels and add up: -6 and -14 make -20, a factor of 0.1, and 0.5 becomes
        // 0.05.
        Assert.Equal(0.05f, Heard(), 0.001f);
        mixer.ClearLevel("MusicVolume");
        mixer.SetLevel("MasterVolume", -80);
        Assert.Equal(0, Heard(), 0.0001f);
        // A cleared level reads as 0, which leaves the loudness as it is.
        Assert.Equal((-80, 0), (mixer.GetLevel("MasterVolume"), mixer.GetLevel("MusicVolume")));
        mixer.ClearLevel("MasterVolume");
        Assert.Equal(0.5f, Heard(), 0.001f);
        Assert.Equal([music], mixer.Find("Music"));
    }

    [Fact]
    public void Many_loud_sounds_together_stay_within_bounds()
    {
        using var host = Host();
        for (var i = 0; i < 6; i++) Add(host, Wave.Tone(1)).Play();
        host.Frame(0.02);
        // Six tones of 0.5 add up to 3, which has to be held just below full level.
        Assert.InRange(recorder.Listen(10).Left[5], 0.95f, 1);
    }

    [Fact]
    public void A_speaker_that_is_switched_off_falls_silent()
    {
        using var host = Host();
        var speaker = Add(host, Wave.Tone(10));
        speaker.Play();
        host.Frame(0.02);
        speaker.Object.Active = false;
        Assert.False(speaker.IsPlaying);
        // Play has no effect while the object is inactive.
        speaker.Play();
        host.Frame(0.02);
        Assert.False(speaker.IsPlaying);
        Assert.Equal(0, recorder.Listen(4410).Left[^1]);
    }
}
