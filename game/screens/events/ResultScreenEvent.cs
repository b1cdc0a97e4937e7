using System.Numerics;
using Engine;
using Halvark;

namespace Tiles;

/// <summary>Fills the bar of one event with what the game has brought it. Other events are paid as well, without a show.</summary>
public sealed class ResultScreenEvent(LiveOpsEventFacade facade, IReadOnlyList<LiveOpsEventFacade> earning, LiveOpsEventProgressBarFactory progressBarFactory) : IResultScreenEvent
{
    const float FlightSeconds = 0.7f;
    const float FadeSeconds = 0.1f;

    /// <summary>Of the place, where it covers no text.</summary>
    static readonly Vector2 BesidePhoto = new(338, 660);

    readonly UiGroup fade = new();
    readonly SoundEffectPlayer sound = GameMixer.Player(facade.Kind.Sound);
    LiveOpsEventProgressBar? progressBar;
    SceneObject? flying;

    public bool HasProgress => earning.Count > 0;

    public void AddContent(SceneObject place)
    {
        progressBar = progressBarFactory.CreateForPopup(facade, place, 480, new(0, 20));
        if (!HasProgress) return;
        var collected = Texts.Value(38);
        collected.Text = AnalyticsText.Of(facade.Rewards.CollectedAmount);
        flying = Pieces.Picture(facade.Kind.Icon, 120, position: BesidePhoto);
        flying.Add(fade);
        flying.Add(sound);
        flying.Add(Pieces.Badge(collected, new(52, -46), 62));
        place.Add(flying);
    }

    public async Task GiveRewards()
    {
        if (flying != null && progressBar != null)
        {
            flying.Scale = new(0);
            sound.Play();
            await flying.ScaleTo(1.2f, 0.25f).Ease(Ease.OutBack).Ended;
            var end = progressBar.Object.Box.Position + new Vector2(-240, 0);
            _ = flying.ScaleTo(1, FlightSeconds);
            _ = fade.FadeTo(0, FadeSeconds).Delay(FlightSeconds - FadeSeconds);
            await flying.Box.MoveTo(end, FlightSeconds).Ease(Ease.InOutCubic).Ended;
        }

        await facade.Rewards.GiveRewardsWhileUpdatingProgressBar(progressBar);
        foreach (var other in earning.Where(other => other != facade)) await other.Rewards.GiveRewardsWhileUpdatingProgressBar(null);
    }
}
