using System.Numerics;
using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>
/// Shows how many coins the player has, counting up or down to each new balance. Of several over each other only the
/// uppermost is seen.
/// </summary>
public sealed class CoinsBalanceBar : Component
{
    const float CountingSeconds = 0.5f;
    const float FadeSeconds = 0.16f;
    const float GlideSeconds = 0.35f;

    public static readonly Template<CoinsBalanceBar> Template = new(bar => new("Coins")
    {
        Box = { Size = new(272, 84) },
        Components = [bar, bar.fade, new Image { Sprite = Art.CoinBar }],
        Children =
        [
            bar.shopButton = new("Shop")
            {
                Active = false,
                Box = { Anchors = Anchors.Fill, Size = new(40, 26) },
                Components = [new HalvarkButton { Clicked = bar.OnShopClick }, Pieces.Clicks(), new HitArea()],
            },
            bar.plus = new("Plus")
            {
                Scale = default,
                Box = { Anchors = Anchors.Right, Size = new(72), Position = new(6, 0) },
                Components = [new Image { Sprite = ButtonStyle.Green.Round }],
                Children = [Pieces.Picture(Art.Plus, 36, position: new(0, 2))],
            },
            bar.FlyingCoinsTarget = Pieces.Picture(Art.Coin, 92, position: new(-103, 2)),
            Texts.Place(bar.label = Texts.Heading(39), null, Anchors.Fill, new(-154, 0), new(30, 2)),
        ],
    });

    readonly UiGroup fade = new();
    Label label = null!;

    /// <summary>A screen may begin with less than the player has.</summary>
    bool hasCount;

    SceneObject shopButton = null!, plus = null!;
    [Service] readonly CoinsBalanceBarModel model = null!;
    [Service] readonly EconomyConfig economyConfig = null!;
    [Service] readonly Blocks blocks = null!;
    [Service] readonly ITileShopDelegate shopDelegate = null!;
    [Service] readonly TileShopAnalyticsHelper shopAnalyticsHelper = null!;

    public SceneObject FlyingCoinsTarget { get; private set; } = null!;

    public int Count
    {
        get;
        private set
        {
            field = value;
            label.Text = Texts.Number(value);
        }
    }

    /// <summary>Then it is not in the picture behind the popup either.</summary>
    internal bool IsCovered { set => fade.Alpha = value ? 0 : 1; }

    /// <summary>The number makes room for it.</summary>
    float PlusSize
    {
        get => plus.Scale.X;
        set
        {
            plus.Scale = new(value);
            label.Object.Box.Position = new(30 - 23 * value, 2);
        }
    }

    /// <summary>Only a bar that leads into the shop has a plus.</summary>
    float FullPlusSize => shopButton.Active ? 1 : 0;

    /// <summary>Each stack of screens may have a camera of its own.</summary>
    Vector3 PlaceOnScreen => Object.Above<Canvas>()!.Object.ToLocal(FlyingCoinsTarget.WorldPosition);

    /// <summary>Glides to its place from that of another one. If that goes with its screen, it glides along as it fades.</summary>
    internal void ComeFrom(CoinsBalanceBar before, bool isLeaving)
    {
        Tween.KillAll(Object, finish: true);
        var way = PlaceOnScreen - before.PlaceOnScreen;
        (Object.Position, PlusSize) = (Object.Position - way, before.PlusSize);
        GlideBy(way, FullPlusSize);
        if (isLeaving) before.GlideBy(way, FullPlusSize);
    }

    /// <summary>Only where there are coins.</summary>
    public void Show(bool isVisible)
    {
        Object.Active = isVisible && economyConfig.CoinsConfig.Enable;
        model.SetShown(this, Object.Active);
    }

    /// <summary>For a screen that vanishes before it is closed: the bar below takes over.</summary>
    public void FadeAway(float seconds)
    {
        model.SetShown(this, false);
        fade.FadeTo(0, seconds);
    }

    /// <summary>The whole bar leads into the shop, where there is one.</summary>
    public void ShowShopButton()
    {
        shopButton.Active = economyConfig.ShopConfig.Enabled;
        Tween.KillAll(plus);
        PlusSize = FullPlusSize;
    }

    public void SetCountInstant(int count)
    {
        Tween.KillAll(this);
        hasCount = true;
        Count = count;
    }

    public Task SetCountWithAnimation(int count)
    {
        Tween.KillAll(this);
        return Tween.To(this, () => Count, value => Count = value, count, CountingSeconds).Ease(Ease.OutCubic).Ended;
    }

    /// <summary>Counts up to what the player will have with these.</summary>
    public Task SetInventoryCoinsResultCountWithAnimation(int rewardedCoins) =>
        SetCountWithAnimation(model.SeenCoins + rewardedCoins);

    /// <summary>Coins fly in, and the count rises with the first of them.</summary>
    /// <param name="rewardedCoins">Those that are given later.</param>
    /// <param name="release">For coins that the player has already: lets all bars, which have been standing still, count.</param>
    public async Task Receive(FlyingCoinsAnimator coinsAnimator, SceneObject from, int rewardedCoins, Action? release = null)
    {
        var flight = coinsAnimator.DoAnimation(new(), from, FlyingCoinsTarget, playSound: true);
        await coinsAnimator.WaitForFirstCoin();

        // After a tap the player has them already.
        if (!this.Exists()) return;
        if (release != null) release();
        else model.UpdateCoinsBalance(model.SeenCoins + rewardedCoins);
        await Task.WhenAll(flight, SetInventoryCoinsResultCountWithAnimation(rewardedCoins));
    }

    protected override void OnStarted()
    {
        model.CoinsBalanceUpdated += OnCoinsBalanceUpdated;
        blocks.CoinBalanceBarBlock.BlockedStatusUpdated += SetShopButtonBlocked;
        SetShopButtonBlocked(blocks.CoinBalanceBarBlock.IsBlocked);
        App.Current.Language.Changed += Refresh;
        if (!hasCount) SetCountInstant(model.SeenCoins);
        Show(true);
        GoWithScreen().Forget();
    }

    protected override void OnDestroyed()
    {
        model.CoinsBalanceUpdated -= OnCoinsBalanceUpdated;
        blocks.CoinBalanceBarBlock.BlockedStatusUpdated -= SetShopButtonBlocked;
        App.Current.Language.Changed -= Refresh;
        model.SetShown(this, false);
    }

    /// <summary>While the screen vanishes the bar below is there again.</summary>
    async Task GoWithScreen()
    {
        if (Object.Above<UIScreenWithoutIntent>() is not { } screen) return;
        await screen.ClosingBegan;
        if (this.Exists() && !model.SetShown(this, false)) _ = fade.FadeTo(0, FadeSeconds);
    }

    void GlideBy(Vector3 way, float plusSize)
    {
        Object.MoveLocalTo(Object.Position + way, GlideSeconds).Ease(Ease.InOutQuad);
        Tween.KillAll(plus);
        Tween.To(plus, () => PlusSize, size => PlusSize = size, plusSize, GlideSeconds).Ease(Ease.InOutQuad);
    }

    void SetShopButtonBlocked(bool isBlocked) => shopButton.Get<HalvarkButton>()!.Interactable = !isBlocked;

    void OnShopClick()
    {
        shopAnalyticsHelper.LogShopIconPressed();
        shopDelegate.TryOpenShop();
    }

    void Refresh() => Count = Count;

    void OnCoinsBalanceUpdated(int balance, bool isChanged)
    {
        if (balance == Count) return;
        if (isChanged) SetCountWithAnimation(balance);
        else SetCountInstant(balance);
    }
}
