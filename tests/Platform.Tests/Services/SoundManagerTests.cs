/*
 * Plays sound effects through a SoundManager in a simulated host and judges the result by the
 * Speaker components found below the manager's object. A test adds the manager with AddManager,
 * builds players with Show or by hand, plays them and moves the clock with Advance. Volumes turns
 * the state into a list, whose length is the number of sounds being heard and whose values are
 * their loudness. The manager has to be in the scene before a sound is played. Some tests reach it
 * through SoundManager.Instance instead of the returned object.
 */
using Engine;

namespace Halvark.Tests;

public class SoundManagerTests
{
    static readonly MixerGroup Effects = new("Effects");
    static readonly Sound Tap = Sound.File("sounds/tap");
    static readonly Sound Victory = Sound.File("sounds/victory");

    [Fact]
    public void An_important_sound_mutes_the_one_of_its_group_until_it_has_ended()
    {
        using var host = new TestHost();
        var manager = AddManager(host);
        // The three players share group "g" and differ in priority: the looping music has 1, the
        // tap 2, and the minor one keeps the default. The loop matters, as the music must still be
        // running when the tap is over.
        var music = Show(host, loop: true, new SoundEffect(Victory, Effects) { GroupId = "g", PriorityInGroup = 1 });
        var tap = Show(host, loop: false, new SoundEffect(Tap, Effects) { GroupId = "g", PriorityInGroup = 2 });
        var minor = Show(host, loop: false, new SoundEffect(Tap, Effects) { GroupId = "g" });

        music.Play();
        host.Advance(0.1);
        minor.Play();
        // The minor sound is turned away while the music plays, so one playing speaker remains.
        Assert.Single(Volumes(manager));
        tap.Play();
        host.Advance(0.2);
        // The music goes on playing at volume 0 rather than being stopped, which is why it can
        // come back below without another call to Play.
        Assert.Equal(0, Volumes(manager)[0]);
        // Three seconds are enough for the tap to end. Its speaker then drops out of the list and
        // the music is back at full volume.
        host.Advance(3);
        Assert.Equal([1f], Volumes(manager));

        music.Stop();
        host.Frame(0.1);
        Assert.Empty(Volumes(manager));
    }

    [Fact]
    public void Sources_are_used_again_and_the_switches_last()
    {
        using var host = new TestHost();
        var manager = AddManager(host);
        var tap = Show(host, loop: false, new SoundEffect(Tap, Effects), new SoundEffect(Victory, Effects));
        // In sequential order the four turns play Tap, Victory, Tap, Victory. The 8 seconds after
        // each let the sound end, so its speaker is free for the next turn.
        for (var i = 0; i < 4; i++)
        {
            tap.Play();
            host.Advance(8);
        }

        // Speakers that are idle count here too, so one new speaker for each sound would give
        // four.
        Assert.Single(manager.Object.Below<Speaker>());
        manager.SoundEnabled = false;
        Assert.Equal(Mixer.Silence, manager.AudioMixer.GetLevel("SoundEffectsVolume"));

        // The restarted host gets a manager of its own, which must find the effects switch off as
        // the first one left it. The music switch was not touched and has to be on still, so the
        // two are kept apart.
        using var next = host.Restart();
        Assert.False(AddManager(next).SoundEnabled);
        Assert.True(SoundManager.Instance!.MusicEnabled);
    }

    [Fact]
    public void A_sound_is_not_faded_out_with_the_one_that_its_source_played_before()
    {
        using var host = new TestHost();
        var manager = AddManager(host);
        SoundEffect effect = new(Tap, Effects) { GroupId = "g" };
        // The fade-out takes 3 seconds and the second sound starts 2 seconds into it, so one
        // second of the fade is left over. The check at 3.5 seconds lies past the end of that
        // fade: had it gone on, the new sound would not be at volume 1.
        manager.PlaySoundEffect(effect, new(Loop: false, FadeInDuration: 0, FadeOutDuration: 3));
        manager.StopSoundEffect(effect);
        host.Advance(2);
        manager.PlaySoundEffect(new(Victory, Effects), default);
        host.Advance(1.5);
        Assert.Equal([1f], Volumes(manager));
    }

    [Fact]
    public void Players_with_one_id_take_turns_in_one_sequence()
    {
        using var host = new TestHost();
        AddManager(host);
        SoundEffect[] effects = [new(Tap, Effects), new(Victory, Effects), new(Sound.File("sounds/loss"), Effects)];
        // The turn belongs to the shared StaticId, not to the player. Players 0, 1, 0, 1 therefore
        // give effects 0, 1, 2, 0, where separate turns would give 0, 0, 1, 1.
        SoundEffectPlayer[] players = [Create(), Create()];
        var heard = new List<Sound?>();
        for (var i = 0; i < 4; i++)
        {
            players[i % 2].Play();
            // The sound is read before time moves on, while it has just been started. Single also
            // requires that the speaker is reused between the turns.
            heard.Add(SoundManager.Instance!.Object.Below<Speaker>().Single().Sound);
            host.Advance(8);
        }

        Assert.Equal([effects[0].AudioClip, effects[1].AudioClip, effects[2].AudioClip, effects[0].AudioClip], heard);

        SoundEffectPlayer Create() => new(effects) { PlayOrder = BaseSoundEffectPlayer.Order.Sequential, StaticId = "id" };
    }

    [Fact]
    public void A_button_that_is_switched_off_is_silent()
    {
        using var host = new TestHost();
        var manager = AddManager(host);
        // The group sits on the canvas above the button, so switching it off has to reach the
        // button through its parent. The button's own Interactable is left alone.
        var group = new UiGroup();
        var button = new SceneObject("Button")
        {
            Box = { Size = new(100, 100) },
            Components = [new Button(), new SoundEffectPlayer(new SoundEffect(Tap, Effects)) { PlayOn = BaseSoundEffectPlayer.Occurrence.Down }],
        };
        host.App.Scenes.Lasting.Root.Add(new SceneObject("Canvas") { Components = [new Canvas(), group], Children = [button] });
        host.Frame(0);

        group.Interactable = false;
        // The player listens for Down, the press itself, so it is not enough that a switched-off
        // button ignores the finished click.
        host.Click(button);
        Assert.Empty(Volumes(manager));
        group.Interactable = true;
        host.Click(button);
        Assert.Single(Volumes(manager));
    }

    /// <summary>
    /// Puts a player on an object of its own in the lasting scene. With several effects, successive
    /// calls to Play go through them in the order given.
    /// </summary>
    static SoundEffectPlayer Show(TestHost host, bool loop, params SoundEffect[] effects)
    {
        host.Frame(0);
        var player = new SoundEffectPlayer(effects) { Loop = loop, PlayOrder = BaseSoundEffectPlayer.Order.Sequential };
        host.App.Scenes.Lasting.Root.Add(new SceneObject { Components = [player] });
        return player;
    }

    static SoundManager AddManager(TestHost host)
    {
        host.Frame(0);
        // The copy made by "with" carries the level name under which the test of the switches
        // reads the mixer. The shared Effects group stays as it is.
        var manager = new SoundManager { AudioMixer = new(Effects with { Level = "SoundEffectsVolume" }) };
        host.App.Scenes.Lasting.Root.Add(new SceneObject("Sounds") { Components = [manager] });
        return manager;
    }

    /// <summary>
    /// Speakers that have stopped are kept for later sounds, so they are filtered out here. Without
    /// the filter an empty list could not stand for silence.
    /// </summary>
    static float[] Volumes(SoundManager manager) =>
        [.. manager.Object.Below<Speaker>().Where(speaker => speaker.IsPlaying).Select(speaker => speaker.Volume)];
}
