using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>Celebrates the prize of a goal for a moment, and lets coins fly into their bar. The player has it already; a tap ends the show.</summary>
public sealed class LiveOpsEventRewardsScreen : UIScreen<LiveOpsEventRewardsScreenIntent>, IPressable
{
    const double IdleSeconds = 1.6;
    const float AppearSeconds = 0.3f;

    public static readonly Template<LiveOpsEventRewardsScreen> Template = new(screen =>
    {
        screen.Transparent = true;
        screen.balanceBar = CoinsBalanceBar.Template.Create();
        screen.coinsAnimator = FlyingCoinsAnimator.Template.Create();
        return new("Event Reward")
        {
            Box = { Anchors = Anchors.Fill },
            Components = [screen, new HitArea()],
            Children =
            [
                new Backdrop(screen).Object,
                screen.show = new("Show")
                {
                    Children =
                    [
                        Pieces.Picture(Art.Rays, 980, Inks.Sun.WithAlpha(0.5f)),
                        new("Item") { Box = { Size = new(400) }, Components = [screen.item = new Image()] },
                        Texts.Place(screen.amount = Texts.On(ButtonStyle.Violet, 110), null, Anchors.MiddleAt(0.5f, 0.5f), new(500, 130), new(0, -260)),
                    ],
                },
                screen.balanceBar.Object.At(Anchors.Top, 0, -61),
                screen.coinsAnimator.Object,
            ],
        };
    });

    readonly TaskCompletionSource skipped = new();
    SceneObject show = null!;
    Image item = null!;
    Label amount = null!;
    CoinsBalanceBar balanceBar = null!;
    FlyingCoinsAnimator coinsAnimator = null!;
    [Service] readonly IInventory inventory = null!;

    bool AreCoins => Intent.ItemId == InventoryItemIds.Coins;

    void IPressable.PointerDown(PointerEvent e) => skipped.TrySetResult();

    protected override void OnScreenLoaded()
    {
        base.OnScreenLoaded();
        item.Sprite = Art.Item(Intent.ItemId);
        amount.Text = Texts.Number(Intent.Amount);
        balanceBar.Show(AreCoins);
        balanceBar.SetCountInstant(inventory.GetItemCount(InventoryItemIds.Coins) - Intent.Amount);
        show.Scale = new(0.3f);
        show.ScaleTo(1, AppearSeconds).Ease(Ease.OutBack);
        Run(async stop =>
        {
            await Task.WhenAny(Wait.Seconds(IdleSeconds, stop).AsTask(), skipped.Task);
            if (AreCoins) await Task.WhenAny(MoveCoinsToBalanceBar().OrGoOn(), skipped.Task);
            await Leave();
        });
    }

    Task MoveCoinsToBalanceBar()
    {
        _ = item.FadeTo(0, 0.4f);
        return balanceBar.Receive(coinsAnimator, item.Object, 0, Intent.ReleaseCoinBars);
    }
}
