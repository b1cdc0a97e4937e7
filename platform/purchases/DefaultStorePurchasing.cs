using Engine;

namespace Halvark;

/// <summary>Leads to the store that the program has set for its system.</summary>
public sealed class DefaultStorePurchasing : IStorePurchasing
{
    public static DefaultStorePurchasing Current => App.Share<DefaultStorePurchasing>();

    public IStorePurchasing? Store { get; set; }

    public void Initialize(IStoreListener listener, IReadOnlyCollection<string> productIds)
    {
        if (Store != null) Store.Initialize(listener, productIds);
        else listener.OnInitializeFailed(StoreInitializationFailureReason.PurchasingUnavailable, "This system has no store.");
    }
}
