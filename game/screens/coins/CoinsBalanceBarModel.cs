using Engine;

namespace Tiles;

/// <summary>
/// The balance that all coin bars show. It follows the inventory, but coins count up where they land: some are given
/// later, and some long before.
/// </summary>
public sealed class CoinsBalanceBarModel(IInventory inventory, Blocks blocks) : IInitializable, IDisposable
{
    /// <summary>Those that screens show, the uppermost last.</summary>
    readonly List<CoinsBalanceBar> bars = [];

    /// <summary>The one that the player saw last.</summary>
    CoinsBalanceBar? seen;

    int coinsBalance;

    /// <summary>Those that the player has, and has not seen come yet.</summary>
    int unseenCoins;

    /// <summary>With whether it differs from the last one.</summary>
    public event Action<int, bool>? CoinsBalanceUpdated;

    /// <summary>What the player knows of. A purchase may have taken some of the others already.</summary>
    public int SeenCoins => Math.Max(0, inventory.GetItemCount(InventoryItemIds.Coins) - unseenCoins);

    public void Initialize()
    {
        coinsBalance = SeenCoins;
        inventory.SubscribeCountChangedHandler(InventoryItemIds.Coins, OnCoinsChanged);
        blocks.CoinBalanceUpdateBlock.BlockedStatusUpdated += OnBlockedStatusUpdated;
    }

    public void Dispose()
    {
        inventory.UnsubscribeCountChangedHandler(InventoryItemIds.Coins, OnCoinsChanged);
        blocks.CoinBalanceUpdateBlock.BlockedStatusUpdated -= OnBlockedStatusUpdated;
    }

    /// <summary>Only the uppermost bar is seen, and one that fades with its screen. It comes from the place of the one before.</summary>
    /// <returns>Whether there is one.</returns>
    internal bool SetShown(CoinsBalanceBar bar, bool isShown)
    {
        if (!isShown) bars.Remove(bar);
        else if (!bars.Contains(bar)) bars.Add(bar);
        foreach (var each in bars) each.IsCovered = each != bars[^1];
        if (bars is not [.., var top]) return false;
        if (top == seen) return true;
        if (seen.Exists()) top.ComeFrom(seen, isLeaving: !bars.Contains(seen));
        seen = top;
        return true;
    }

    public void UpdateCoinsBalance(int newBalance)
    {
        if (blocks.CoinBalanceUpdateBlock.IsBlocked) return;
        var isChanged = newBalance != coinsBalance;
        coinsBalance = newBalance;
        CoinsBalanceUpdated?.Invoke(newBalance, isChanged);
    }

    /// <summary>For coins that are given now and shown later: the bars count them once the answer is disposed.</summary>
    public IDisposable HoldBack(int coins)
    {
        unseenCoins += coins;
        return new HeldCoins(this, coins);
    }

    void OnCoinsChanged(int count, int previous) => UpdateCoinsBalance(SeenCoins);

    void OnBlockedStatusUpdated(bool isBlocked)
    {
        if (!isBlocked) UpdateCoinsBalance(SeenCoins);
    }

    sealed class HeldCoins(CoinsBalanceBarModel model, int coins) : IDisposable
    {
        public void Dispose()
        {
            if (coins == 0) return;
            model.unseenCoins -= coins;
            coins = 0;
            model.UpdateCoinsBalance(model.SeenCoins);
        }
    }
}
