namespace Tiles;

/// <summary>Coins on their way. Unless they are spent, the player has them back at the end.</summary>
public sealed class CoinPayment(CoinPayments payments, int coins) : IDisposable
{
    public int Coins => coins;

    /// <summary>False once they were spent or given back.</summary>
    public bool IsOpen => payments.IsOpen(this);

    public void Spend() => payments.End(this, isSpent: true);

    public void Dispose() => payments.End(this, isSpent: false);
}
