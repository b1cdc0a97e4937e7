using Engine;

namespace Tiles;

/// <summary>Shows how many coins the player has, counting up or down to each new balance.</summary>
public sealed class CoinsBalanceBar : Component
{
    const float CountingSeconds = 0.5f;

    public static readonly Template<CoinsBalanceBar> Template = new(bar => new("Coins")
    {
        Box = { Size = new(250, 84) },
        Components = [bar, new Image { Sprite = Art.CoinBar }],
        Children =
        [
            bar.FlyingCoinsTarget = Pieces.Picture(Art.Coin, 92, position: new(-92, 2)),
            Texts.Place(bar.label = Texts.Heading(39), null, Anchors.Fill, new(-110, 0), new(30, 2)),
        ],
    });

    Label label = null!;
    [Service] readonly IInventory inventory = null!;
    [Service] readonly CoinsBalanceBarModel model = null!;
    [Service] readonly EconomyConfig economyConfig = null!;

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

    /// <summary>Only where there are coins.</summary>
    public void Show(bool isVisible) => Object.Active = isVisible && economyConfig.CoinsConfig.Enable;

    public void SetCountInstant(int count)
    {
        Tween.KillAll(this);
        Count = count;
    }

    public Task SetCountWithAnimation(int count)
    {
        Tween.KillAll(this);
        return Tween.To(this, () => Count, value => Count = value, count, CountingSeconds).Ease(Ease.OutCubic).Ended;
    }

    /// <summary>Counts up to what the player will have with these.</summary>
    public Task SetInventoryCoinsResultCountWithAnimation(int rewardedCoins) =>
        SetCountWithAnimation(inventory.GetItemCount(InventoryItemIds.Coins) + rewardedCoins);

    protected override void OnStarted()
    {
        model.CoinsBalanceUpdated += OnCoinsBalanceUpdated;
        App.Current.Language.Changed += Refresh;
        SetCountInstant(inventory.GetItemCount(InventoryItemIds.Coins));
    }

    protected override void OnDestroyed()
    {
        model.CoinsBalanceUpdated -= OnCoinsBalanceUpdated;
        App.Current.Language.Changed -= Refresh;
    }

    void Refresh() => Count = Count;

    void OnCoinsBalanceUpdated(int balance, bool isChanged)
    {
        if (balance == Count) return;
        if (isChanged) SetCountWithAnimation(balance);
        else SetCountInstant(balance);
    }
}
