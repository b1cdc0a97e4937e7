/*
 * Plays a shuffled list of clips through one speaker that starts at volume 0, so Play alone is
 * silent until FadeIn raises it. OnFrame calls Play again once the speaker has finished a clip,
 * which keeps the layer going until Stop.
 */
using Engine;
using Halvark;

namespace Tiles;

/// <summary>One layer of the music. Its pieces follow each other in random order, each once before any comes again.</summary>
public sealed class TrackPlayer(params Sound[] audioClips) : Component
{
    readonly List<int> availableIndexes = [];
    readonly Random random = new(App.Current.Random.Next());
    readonly Speaker audioSource = new() { Volume = 0 };
    Tween? activeTween;
    bool isPlaying;
    /// <summary>
    /// Holds where the last fade is heading, not the current volume, so a repeated FadeIn doesn't
    /// restart a fade under way.
    /// </summary>
    bool isFullVolume;

    public void Play()
    {
        if (audioClips.Length == 0) return;
        isPlaying = true;
        audioSource.Sound = audioClips[GetIndex()];
        audioSource.Play();
    }

    public void Stop()
    {
        activeTween?.Kill();
        // With isPlaying left on, OnFrame would start the next clip right after the speaker stops.
        isPlaying = isFullVolume = false;
        audioSource.Volume = 0;
        audioSource.Stop();
    }

    public void FadeIn(float duration)
    {
        if (!isFullVolume) Fade(on: true, duration);
    }

    public void FadeOut(float duration)
    {
        if (isFullVolume) Fade(on: false, duration);
    }

    protected override void OnCreated()
    {
        audioSource.Group = SoundManager.Instance?.AudioMixer.Find(GameMixer.Music.Name).FirstOrDefault();
        Object.Add(audioSource);
    }

    protected override void OnFrame(float delta)
    {
        if (isPlaying && !audioSource.IsPlaying) Play();
    }

    void Fade(bool on, float duration)
    {
        // Otherwise two tweens would write the same volume.
        activeTween?.Kill();
        isFullVolume = on;
        activeTween = Tween.To(this, () => audioSource.Volume, value => audioSource.Volume = value, on ? 1 : 0, duration).Ease(Ease.Linear);
    }

    int GetIndex()
    {
        // Refilled once used up: three clips give 0, 1, 2 to draw from again.
        if (availableIndexes.Count == 0) availableIndexes.AddRange(Enumerable.Range(0, audioClips.Length));
        var position = random.Next(availableIndexes.Count);
        var index = availableIndexes[position];
        availableIndexes.RemoveAt(position);
        return index;
    }
}
