namespace Halvark;

/// <summary>The store of the system.</summary>
public interface IStorePurchasing
{
    /// <summary>Each call is answered to the listener, and may come again with more products.</summary>
    void Initialize(IStoreListener listener, IReadOnlyCollection<string> productIds);
}
