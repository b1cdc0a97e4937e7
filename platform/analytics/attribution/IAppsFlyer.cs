namespace Halvark;

/// <summary>What the game asks of AppsFlyer and its add-on for ad revenue. The start calls the first eight, in this order.</summary>
public interface IAppsFlyer
{
    void SetDebugMode(bool enabled);

    void SetCustomerUserId(string id);

    void Initialise(string devKey, string appleAppId, IAppsFlyerReceiver receiver);

    void SubscribeToDeepLinks();

    /// <summary>Holds the first report back until the player has answered whether tracking is allowed.</summary>
    void WaitForTrackingAuthorisation(int timeoutSeconds);

    void SetTcfDataCollection(bool enabled);

    void Start();

    void StartAdRevenue();

    string? GetId();

    void SendEvent(string name, IReadOnlyDictionary<string, string> values);

    /// <summary>The push token, by which the service sees that the game was removed.</summary>
    void SetUninstallToken(string token);

    /// <param name="mediation">3 for AppLovin MAX, 2 for ironSource, 12 for others.</param>
    void LogAdRevenue(string network, int mediation, double revenue, string currency, IReadOnlyDictionary<string, string> parameters);
}
