using Engine;

namespace Tiles;

/// <summary>Shows what a reward holds. Whoever opens it gives the items once it has closed.</summary>
public sealed class RewardsScreen : AddressableUiScreen<RewardsScreenIntent>
{
    public static readonly Template<RewardsScreen> Template = new(screen => PopupFrame.Build(
        screen, new(960, 760), PopupFrame.Title("rewards/claim"), null,
        screen.items = new("Items") { Box = { Anchors = Anchors.Fill, Position = new(0, 60) }, Components = [new Row { Gap = new(40, 0) }] },
        Pieces.TextButton(ButtonStyle.Green, new(576, 168), 70, "rewards/claim", screen.Close).At(Anchors.Bottom, 0, 80)));

    readonly TaskCompletionSource closed = new();
    SceneObject items = null!;

    /// <summary>Completes when the screen is gone, whatever took it away.</summary>
    public Task CloseAnimationTask => closed.Task;

    protected override void OnScreenLoading()
    {
        base.OnScreenLoading();
        foreach (var item in Intent.RewardResultData.Items) items.Add(Texts.Place(Texts.Heading(), null, default, new(150)));
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        closed.TrySetResult();
    }
}
