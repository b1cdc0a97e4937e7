/*
 * Runs a rewards scene from loading to leaving. Build creates the views, so it must come before
 * OnScreenLoaded, which fills them from the intent's rewards. The Opening clip then reveals them,
 * and StartOpenAnimation hands over to Deliver once the screen is in front. Deliver pauses, sends
 * the coins to the bar, calls the intent's ReleaseCoinBars and leaves. The field skipped links
 * taps to Deliver: completing it cuts both of its waits short.
 */
using Engine;
using Halvark;
using Halvark.UI;

namespace Tiles;

/// <summary>
/// Shows what came out of the shop, lets the coins fly into their bar and leaves by itself. The bar has been standing
/// still until then. A tap ends the show.
/// </summary>
public abstract class ShopRewardsScreen : UIScreen<ShopPurchaseScreenIntent>, IPressable
{
    const float ReadingSeconds = 0.9f;

    /// <summary>
    /// The items start 0.1 seconds in, while the screen is still fading up, which takes until 0.2.
    /// </summary>
    static readonly Clip<ShopRewardsScreen> Opening = new("Opening", 0.6f)
    {
        Tracks = [new((screen, alpha) => screen.all.Alpha = alpha, Curve.Smooth(0, 1, 0.2f))],
        Calls = [new(0.1f, screen => screen.ShowItems())],
    };

    static readonly Clip<ShopRewardsScreen> Closing = new("Closing", 0.16f) { Tracks = [new((screen, alpha) => screen.all.Alpha = alpha, Curve.Smooth(1, 0, 0.16f))] };

    static readonly StateGraph<ShopRewardsScreen> Graph = new()
    {
        States = [new("Hidden"), new("Open") { Clip = Opening, Next = "Idle" }, new("Idle"), new("Close") { Clip = Closing, Next = "Off" }, new("Off")],
        Transitions = [new("Open") { From = "Hidden", On = "Open" }, new("Close") { On = "Close" }],
    };

    readonly UiGroup all = new() { Alpha = 0 };
    readonly SoundEffectPlayer unpacked = GameMixer.Player("chest");

    /// <summary>Null until all can be seen: a late payment may open this under the taps of a player who goes on playing.</summary>
    TaskCompletionSource? skipped;

    ItemRewardContainerView items = null!;
    CoinsBalanceBar balanceBar = null!;
    FlyingCoinsAnimator coinsAnimator = null!;

    int Coins => CountOf(InventoryItemIds.Coins);

    public override async Task StartOpenAnimation()
    {
        await base.StartOpenAnimation();

        // A payment may end while the next popup is about to open, or behind a question of the system.
        await Wait.Until(() => this.IsInFront() || CloseTask.IsCompleted);
        if (!CloseTask.IsCompleted) Deliver().Forget();
    }

    /// <summary>
    /// Before Deliver has set the source a tap does nothing, and a second tap is harmless because
    /// TrySetResult only returns false then.
    /// </summary>
    void IPressable.PointerDown(PointerEvent e) => skipped?.TrySetResult();

    protected static SceneObject Build(ShopRewardsScreen screen, string title)
    {
        screen.Transparent = true;
        screen.balanceBar = CoinsBalanceBar.Template.Create();
        screen.coinsAnimator = FlyingCoinsAnimator.Template.Create();
        screen.items = ItemRewardContainerView.Template.Create();
        return new(screen.GetType().Name)
        {
            Box = { Anchors = Anchors.Fill },
            Components = [screen, screen.all, new Animator(Graph), screen.unpacked],
            Children =
            [
                new Backdrop(screen).Object,
                new("Touch") { Box = { Anchors = Anchors.Fill }, Components = [new HitArea()] },
                Rays.Create(1640, Color.White.WithAlpha(0.6f)),
                new("Ribbon")
                {
                    Box = { Size = new(790, 165), Position = new(0, 430) },
                    Components = [new Image { Sprite = Art.Ribbon }],
                    Children = [PopupFrame.Title(title)],
                },
                screen.items.Object.At(Anchors.Center, 0, -200),
                screen.balanceBar.Object.At(Anchors.TopLeft, 30, -38),
                screen.coinsAnimator.Object,
            ],
        };
    }

    protected override void OnScreenLoaded()
    {
        base.OnScreenLoaded();
        // Over an open shop the bar takes the height of the shop's own bar, -80 instead of -38, so
        // that the two coincide.
        if (Navigation.Stack.OfType<TileShopScreen>().Any()) balanceBar.Object.At(Anchors.TopLeft, 30, TileShopScreen.BalanceBarY);
        balanceBar.Show(Coins > 0);
        var rewards = new RewardResultData();
        // False sorts before true, so the coins come first; the sort is stable and leaves the
        // other ids in their order.
        foreach (var id in InventoryItemIds.Ids.OrderBy(id => id != InventoryItemIds.Coins)) rewards.Add(id, CountOf(id));
        items.SetReward(rewards);
    }

    /// <summary>With the sale that they were bought in.</summary>
    int CountOf(string itemId) => (Intent.Rewards ?? [])
        .Where(reward => reward.Source is ShopRewards.PurchaseSource or ShopRewards.WatchAdSource && ShopRewards.ItemIdOf(reward) == itemId)
        .Sum(SaleRewardsConverter.GetRewardQuantity);

    void ShowItems()
    {
        unpacked.Play();
        items.PlayShowAnimation();
    }

    async Task Deliver()
    {
        // From here on taps count.
        skipped = new();
        await Task.WhenAny(Wait.Seconds(ReadingSeconds).AsTask(), skipped.Task);
        // After a tap during the pause, skipped is already complete: the flight is started but not
        // waited for.
        await Task.WhenAny(MoveCoinsToBalanceBar().OrGoOn(), skipped.Task);
        // Called here too, because without coins, or after a tap, the flight may not have got as
        // far as calling it.
        Intent.ReleaseCoinBars?.Invoke();
        Leave();
    }

    async Task MoveCoinsToBalanceBar()
    {
        // Without coins among the rewards there is no coin view, and Deliver goes straight on.
        if (items.Coins is not { } coins) return;
        coins.HideAsCoin();
        await balanceBar.Receive(coinsAnimator, coins.Picture, 0, Intent.ReleaseCoinBars);
    }
}
