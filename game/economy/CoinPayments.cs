using Engine;

namespace Tiles;

/// <summary>
/// Takes coins for what is used only when they have flown there. If the program ends while they are on their way, the
/// player has them back.
/// </summary>
public sealed class CoinPayments
{
    readonly IInventory inventory;
    readonly List<CoinPayment> open = [];

    /// <summary>For the next start, should this one be killed.</summary>
    readonly PreferenceValueInt underWay = new("coins_under_way");

    public CoinPayments(IInventory inventory)
    {
        this.inventory = inventory;
        if (underWay > 0) inventory.Add(InventoryItemIds.Coins, underWay);
        underWay.Value = 0;
        App.Current.Quitting += () => open.ToList().ForEach(payment => payment.Dispose());
    }

    /// <summary>Null when the player has fewer.</summary>
    public CoinPayment? Take(int price)
    {
        if (!inventory.Remove(InventoryItemIds.Coins, price)) return null;
        underWay.Value += price;
        var payment = new CoinPayment(this, price);
        open.Add(payment);
        return payment;
    }

    internal void End(CoinPayment payment, bool isSpent)
    {
        if (!open.Remove(payment)) return;
        underWay.Value -= payment.Coins;
        if (!isSpent) inventory.Add(InventoryItemIds.Coins, payment.Coins);
    }

    internal bool IsOpen(CoinPayment payment) => open.Contains(payment);
}
