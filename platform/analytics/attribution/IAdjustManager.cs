namespace Halvark;

public interface IAdjustManager : IAttribution
{
    event Action<Dictionary<string, object?>>? AttributionChanged;

    Task Init();

    /// <summary>The service's id of this installation. It never comes while the service has not been started.</summary>
    Task<string> GetId();

    /// <summary>Sends only events to which the settings give a token.</summary>
    void SendEvent(string eventName, IReadOnlyDictionary<string, string>? payload = null);

    void SendAdRevenue(AdRevenueData data);

    void SendPurchaseEvent(string currencyIsoCode, decimal revenue, string transactionId);
}
