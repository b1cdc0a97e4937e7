/*
 * Starts all layers together and then only fades them, so a layer that becomes audible is already
 * running. OnEnabled collects the players, OnStarted plays them, and OnFrame turns Intensity into
 * the index of the highest audible layer.
 */
using Engine;

namespace Tiles;

/// <summary>Plays the layers of the music at the same time, and lets more of them be heard as the intensity rises.</summary>
public sealed class TrackController : Component
{
    const float FadeInSeconds = 5;
    const float FadeOutSeconds = 2;

    public static readonly Template<TrackController> Template = new(tracks => new("Music")
    {
        Components = [tracks],
        Children = [Layer("1a", "1b", "1c", "1d"), Layer("2a", "2b", "2c"), Layer("3a", "3b", "3c")],
    });

    TrackPlayer[] trackPlayers = [];
    /// <summary>
    /// Minus one means that no fades have been applied since the start or the last Stop, so the
    /// next playing frame applies them.
    /// </summary>
    int activeIndex = -1;
    bool isPlaying;

    /// <summary>0 to 1.</summary>
    public float Intensity { get; set; }

    public void Play()
    {
        if (isPlaying) return;
        foreach (var player in trackPlayers) player.Play();
        isPlaying = true;
    }

    public void Stop()
    {
        if (!isPlaying) return;
        foreach (var player in trackPlayers) player.Stop();
        isPlaying = false;
        activeIndex = -1;
    }

    /// <summary>
    /// Has to come before Play, which would otherwise start nothing and still set isPlaying. The
    /// order of the children is the order in which layers join.
    /// </summary>
    protected override void OnEnabled() =>
        trackPlayers = [.. Object.Children.Select(child => child.Get<TrackPlayer>()).OfType<TrackPlayer>()];

    protected override void OnStarted() => Play();

    protected override void OnFrame(float delta)
    {
        if (!isPlaying) return;
        // With three layers, 0 gives index 0 and only the first is heard, 0.5 gives 1 and two are
        // heard, 0.7 gives 2 and all are. An intensity of 1 gives 3, which is past the end but is
        // only compared.
        var index = (int)(Intensity * trackPlayers.Length);
        if (index == activeIndex) return;
        activeIndex = index;
        for (var i = 0; i < trackPlayers.Length; i++)
        {
            if (i > activeIndex) trackPlayers[i].FadeOut(FadeOutSeconds);
            else trackPlayers[i].FadeIn(FadeInSeconds);
        }
    }

    static SceneObject Layer(params string[] clips) =>
        new("Layer") { Components = [new TrackPlayer([.. clips.Select(clip => Sound.File($"sounds/music-{clip}"))])] };
}
