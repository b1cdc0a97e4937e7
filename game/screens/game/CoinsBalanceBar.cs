/*
 * Shows the coin balance beside a picture of a coin and keeps it up to date. Once started it
 * listens to the inventory and to changes of language, and stops when destroyed. Each new balance
 * starts a tween that calls Show with the numbers in between, and Show remembers the last one
 * written, from which the next count or a refresh goes on.
 */
using Engine;

namespace Tiles;

/// <summary>Shows how many coins the player has, counting up or down to each new balance.</summary>
public sealed class CoinsBalanceBar : Component
{
    const float CountingSeconds = 0.4f;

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
    [Service] readonly EconomyConfig economyConfig = null!;
    /// <summary>
    /// The number on the label right now, which lags behind the inventory while the bar is
    /// counting.
    /// </summary>
    int shown;

    public SceneObject FlyingCoinsTarget { get; private set; } = null!;

    /// <summary>Only where there are coins.</summary>
    public void SetVisible(bool isVisible) => Object.Active = isVisible && economyConfig.CoinsConfig.Enable;

    protected override void OnStarted()
    {
        inventory.SubscribeCountChangedHandler(InventoryItemIds.Coins, OnCoinsChanged);
        App.Current.Language.Changed += Refresh;
        // The first balance appears at once, without counting up from 0.
        Show(inventory.GetItemCount(InventoryItemIds.Coins));
    }

    protected override void OnDestroyed()
    {
        inventory.UnsubscribeCountChangedHandler(InventoryItemIds.Coins, OnCoinsChanged);
        App.Current.Language.Changed -= Refresh;
    }

    /// <summary>
    /// Writes the same number again, since its format may differ in the new language.
    /// </summary>
    void Refresh() => Show(shown);

    void OnCoinsChanged(int count, int previous)
    {
        // A count still running would go on writing its own numbers, so it is stopped first. The
        // new one starts from the number on the label, not from the previous balance: if 120
        // arrives while the bar counts from 100 to 200 and stands at 150, it goes from 150 to 120.
        Tween.KillAll(this);
        Tween.To(this, () => shown, Show, count, CountingSeconds);
    }

    void Show(int count)
    {
        shown = count;
        label.Text = Texts.Number(count);
    }
}
