using Engine;

namespace Halvark.Ads;

/// <summary>Stands in for an advert. It tells what it stands for, and can be closed with and without a reward.</summary>
sealed class FakeAdScreen : Component
{
    readonly TaskCompletionSource<bool> closed = new();

    /// <summary>True when the reward is earned.</summary>
    public Task<bool> Closed => closed.Task;

    public static FakeAdScreen Show(AdFormat format, string placement, Action clicked)
    {
        var screen = new FakeAdScreen();
        var ground = new SceneObject("Advert")
        {
            Box = { Anchors = Anchors.Fill },
            Components = [new Image { Color = AdPieces.Ground, FillsWindow = true }, new Button { Clicked = clicked }],
        };
        var close = AdPieces.Button("Close", new() { Text = "Close" }, () => screen.Close(true), 120);
        var closeWithNoReward = AdPieces.Button("CloseWithNoReward", new() { Text = "Close without reward" }, () => screen.Close(false), 120);
        (close.Box.Anchors, close.Box.Position) = (Anchors.Bottom, new(0, 120));
        (closeWithNoReward.Box.Anchors, closeWithNoReward.Box.Position) = (Anchors.Bottom, new(0, 270));
        closeWithNoReward.Active = format == AdFormat.RewardedVideo;

        App.Current.Scenes.Lasting.Root.Add(AdPieces.Canvas("HalvarkAdsFakeScreen", above: 1, screen,
            ground,
            AdPieces.Text(new() { Text = $"Fake {format}\nPlacement: {placement}" }, 60),
            close,
            closeWithNoReward));
        return screen;
    }

    /// <summary>Whoever waits for the player must not wait for ever.</summary>
    protected override void OnDestroyed() => closed.TrySetResult(false);

    void Close(bool isRewarded)
    {
        closed.TrySetResult(isRewarded);
        Object.Destroy();
    }
}
