/*
 * Plays effects on a pool of speakers and settles which of them may be heard within a group.
 * PlaySoundEffect takes an idle speaker and wraps it in an AudioEvent; Play then checks the
 * group's priorities, starts the sound and leaves RemoveAtEnd to wait for its end. The audioEvents
 * table lists what runs in each group, and pausing, stopping and muting all rely on it. The
 * switches for sound and music work apart from this, through mixer levels and saved preferences.
 */
using Engine;

namespace Halvark;

/// <summary>Plays all sound effects and keeps the player's switches for sound and music.</summary>
public class SoundManager : Component
{
    public const string SoundEnabledPrefsKey = "KVQ_SoundManager_SoundEnabled";
    public const string MusicEnabledPrefsKey = "KVQ_SoundManager_MusicEnabled";

    const string SoundEffectsVolume = "SoundEffectsVolume";
    const string MusicVolume = "MusicVolume";
    const float MuteOnInterruptDuration = 0.15f;

    readonly List<Speaker> audioSourcePool = [];
    /// <summary>
    /// By group id. Ungrouped effects that do not loop are not listed, so PauseSoundEffect and
    /// StopSoundEffect cannot find those plays.
    /// </summary>
    readonly Dictionary<string, List<AudioEvent>> audioEvents = [];
    bool soundEnabled = true;
    bool musicEnabled = true;

    /// <summary>The manager created last.</summary>
    public static SoundManager? Instance => App.Share<Latest>().Manager;

    /// <summary>Has the levels "SoundEffectsVolume" and "MusicVolume".</summary>
    public Mixer AudioMixer { get; init; } = new();

    /// <summary>For effects whose group the mixer does not know.</summary>
    public MixerGroup? FallbackAudioGroup { get; init; }

    public bool SoundEnabled
    {
        get => soundEnabled;
        set => Switch(ref soundEnabled, value, SoundEnabledPrefsKey);
    }

    public bool MusicEnabled
    {
        get => musicEnabled;
        set => Switch(ref musicEnabled, value, MusicEnabledPrefsKey);
    }

    public void PlaySoundEffect(SoundEffect soundEffect, BaseSoundEffectPlayer.Data data)
    {
        var source = GetAudioSource();
        source.Loops = data.Loop;

        // A sound that loops must be found again to end it.
        var groupId = data.Loop && soundEffect.GroupId == "" ? soundEffect.Name : soundEffect.GroupId;
        Play(new(groupId, soundEffect, source, data));
    }

    public void PauseSoundEffect(SoundEffect soundEffect) => Find(soundEffect)?.AudioSource.Pause();

    public void StopSoundEffect(SoundEffect soundEffect)
    {
        if (Find(soundEffect) is not { } audioEvent) return;
        // During a fade the speaker still counts as playing, so it stays in its group and is not
        // handed out again before the stop.
        if (audioEvent.FadeOutDuration == 0) audioEvent.AudioSource.Stop();
        else Fade(audioEvent, 0, audioEvent.FadeOutDuration).OnEnd(audioEvent.AudioSource.Stop);
    }

    protected override void OnCreated()
    {
        App.Share<Latest>().Manager = this;
        // With nothing saved both are on. Going through the properties also sets the mixer levels;
        // the first call sets music by its default, and the second corrects that.
        SoundEnabled = App.Current.Preferences.Get(SoundEnabledPrefsKey, 1) == 1;
        MusicEnabled = App.Current.Preferences.Get(MusicEnabledPrefsKey, 1) == 1;
    }

    static Tween Fade(AudioEvent audioEvent, float volume, float seconds)
    {
        var source = audioEvent.AudioSource;
        // The speaker is the tween's target, which is how Start can end its fades with KillAll.
        return Tween.To(source, () => source.Volume, value => source.Volume = value, volume, seconds);
    }

    static void SetMuted(AudioEvent audioEvent, bool muted)
    {
        // A muted sound runs on at volume 0, so it can come back later without being started
        // again.
        audioEvent.IsMuted = muted;
        Fade(audioEvent, muted ? 0 : 1, MuteOnInterruptDuration);
    }

    void Switch(ref bool field, bool value, string key)
    {
        field = value;
        App.Current.Preferences.Set(key, value ? 1 : 0);
        App.Current.Preferences.Save();
        // Both levels are set whichever switch was changed; the field is already written, so they
        // follow the new value.
        AudioMixer.SetLevel(SoundEffectsVolume, soundEnabled ? 0 : Mixer.Silence);
        AudioMixer.SetLevel(MusicVolume, musicEnabled ? 0 : Mixer.Silence);
    }

    Speaker GetAudioSource()
    {
        foreach (var source in audioSourcePool)
        {
            if (!source.IsPlaying) return source;
        }

        // The pool grows only when every speaker is busy, and its speakers are kept for reuse.
        var made = new Speaker();
        Object.Add(new SceneObject("Speaker") { Components = [made] });
        audioSourcePool.Add(made);
        return made;
    }

    void Play(AudioEvent audioEvent)
    {
        var (effect, source) = (audioEvent.SoundEffect, audioEvent.AudioSource);
        source.Sound = effect.AudioClip;
        // A variation of 0.1 gives a pitch between 0.9 and 1.1; 0 leaves it at 1.
        source.Pitch = 1 + App.Share<Variation>().Random.Range(-effect.PitchVariation, effect.PitchVariation);
        // A group of another mixer would escape the switches here, so the group of the same name
        // in this mixer is used instead.
        source.Group = effect.MixerGroup.Mixer == AudioMixer
            ? effect.MixerGroup
            : AudioMixer.Find(effect.MixerGroup.Name).FirstOrDefault() ?? FallbackAudioGroup;
        if (audioEvent.GroupId == "")
        {
            Start(audioEvent);
            return;
        }

        // With A at priority 1 playing, a B at 0 is dropped. A B at 2 is started, and with
        // Interrupt it silences A until B ends. Equal priorities count as a collision too. On a
        // return here the speaker has not been started and stays free for the next effect.
        if (GetHighestPriorityAudioEvent(audioEvent.GroupId) is { } highest)
        {
            if (effect.PriorityInGroup < highest.SoundEffect.PriorityInGroup) return;
            if (effect.BehaviourOnPriorityCollision == SoundEffect.Behaviour.DoNotPlay) return;
            if (effect.BehaviourOnPriorityCollision == SoundEffect.Behaviour.Interrupt) SetMuted(highest, true);
        }

        if (!audioEvents.TryGetValue(audioEvent.GroupId, out var events)) audioEvents[audioEvent.GroupId] = events = [];
        events.Add(audioEvent);
        Start(audioEvent);
        Run(stop => RemoveAtEnd(audioEvent, events, stop));
    }

    static void Start(AudioEvent audioEvent)
    {
        // What the speaker played before may have ended while it was fading.
        Tween.KillAll(audioEvent.AudioSource);
        // Set before playing, so that a sound with a fade-in does not begin at full volume.
        audioEvent.AudioSource.Volume = audioEvent.FadeInDuration == 0 ? 1 : 0;
        audioEvent.AudioSource.Play();
        if (audioEvent.FadeInDuration > 0) Fade(audioEvent, 1, audioEvent.FadeInDuration);
    }

    async Task RemoveAtEnd(AudioEvent audioEvent, List<AudioEvent> events, CancellationToken stop)
    {
        while (audioEvent.AudioSource.IsPlaying) await Wait.NextFrame(stop);
        // Must leave the list before the search below, or the ended sound could be found as the
        // highest itself.
        events.Remove(audioEvent);
        if (events.Count == 0) audioEvents.Remove(audioEvent.GroupId);
        if (audioEvent.IsMuted) SetMuted(audioEvent, false);
        // Brings back what an interruption had silenced, over 0.15 seconds.
        if (GetHighestPriorityAudioEvent(audioEvent.GroupId) is { } highest) SetMuted(highest, false);
    }

    AudioEvent? Find(SoundEffect soundEffect)
    {
        // Must match the id chosen in PlaySoundEffect, where an ungrouped loop is listed under its
        // name.
        var groupId = soundEffect.GroupId == "" ? soundEffect.Name : soundEffect.GroupId;
        // Compares names, and takes the oldest if the effect plays several times in the group.
        return audioEvents.GetValueOrDefault(groupId)?.Find(audioEvent => audioEvent.SoundEffect.Name == soundEffect.Name);
    }

    /// <summary>Among equals the latest one; without any priority above zero the oldest.</summary>
    AudioEvent? GetHighestPriorityAudioEvent(string groupId)
    {
        if (!audioEvents.TryGetValue(groupId, out var events) || events.Count == 0) return null;
        var (best, priority) = (events[0], 0);
        // Backwards with a strict comparison: priorities 0, 3, 3 give the third event, while -1, 0
        // give the first, as neither exceeds the starting 0.
        for (var i = events.Count - 1; i >= 0; i--)
        {
            if (events[i].SoundEffect.PriorityInGroup > priority) (best, priority) = (events[i], events[i].SoundEffect.PriorityInGroup);
        }

        return best;
    }

    sealed class Latest
    {
        public SoundManager? Manager { get; set; }
    }

    /// <summary>Chances that are only heard must not change those of the game.</summary>
    sealed class Variation
    {
        public Random Random { get; } = new(1);
    }
}
