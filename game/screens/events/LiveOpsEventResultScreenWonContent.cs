using System.Numerics;
using Engine;
using Halvark;

namespace Tiles;

/// <summary>What a won game has brought an event: its picture with the count, which flies into the bar.</summary>
public sealed class LiveOpsEventResultScreenWonContent : Component
{
    const float AppearSeconds = 0.25f;
    const float FlightSeconds = 0.7f;
    const float FadeSeconds = 0.1f;

    /// <summary>Of the place, where it covers no text.</summary>
    static readonly Vector2 BesidePhoto = new(338, 660);

    public static readonly Template<LiveOpsEventResultScreenWonContent> Template = new(Build);

    readonly UiGroup fade = new();
    SoundEffectPlayer sound = null!;

    /// <summary>Out of the bundle of a theme.</summary>
    public LiveOpsEventLook? Theme { get; init; }

    public static SceneObject Build(LiveOpsEventResultScreenWonContent content) =>
        new("Won") { Scale = default, Box = { Size = new(120), Position = BesidePhoto }, Components = [content, content.fade] };

    public void Fill(LiveOpsEventFacade facade)
    {
        var count = Texts.Value(38);
        count.Text = AnalyticsText.Of(facade.Rewards.CollectedAmount);
        Object.Add(sound = GameMixer.Player(facade.Kind.Sound));
        Object.Add(Pieces.Picture((Theme ?? facade.Kind.Look).Icon, 120));
        Object.Add(Pieces.Badge(count, new(52, -46), 62));
    }

    public async Task Fly(Vector2 end)
    {
        await Object.ScaleTo(1.2f, AppearSeconds).Ease(Ease.OutBack).Ended;
        _ = Object.ScaleTo(1, FlightSeconds);
        _ = fade.FadeTo(0, FadeSeconds).Delay(FlightSeconds - FadeSeconds);
        await Object.Box.MoveTo(end, FlightSeconds).Ease(Ease.InOutCubic).Ended;
        sound.Play();
    }
}
