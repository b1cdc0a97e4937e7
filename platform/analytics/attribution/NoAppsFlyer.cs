/*
 * Stands in PartnerServices until the program sets another service, and drops whatever it is told,
 * so callers need no check of the system.
 */
namespace Halvark;

/// <summary>For systems without the service.</summary>
sealed class NoAppsFlyer : IAppsFlyer
{
    public void SetDebugMode(bool enabled) { }

    public void SetCustomerUserId(string id) { }

    /// <summary>
    /// The receiver is not kept, so it hears of no conversion data and no deep links from here.
    /// </summary>
    public void Initialise(string devKey, string appleAppId, IAppsFlyerReceiver receiver) { }

    public void SubscribeToDeepLinks() { }

    public void WaitForTrackingAuthorisation(int timeoutSeconds) { }

    public void SetTcfDataCollection(bool enabled) { }

    public void Start() { }

    public void StartAdRevenue() { }

    /// <summary>
    /// Null comes at once, whereas NoAdjust leaves its caller waiting.
    /// </summary>
    public string? GetId() => null;

    public void SendEvent(string name, IReadOnlyDictionary<string, string> values) { }

    public void SetUninstallToken(string token) { }

    public void LogAdRevenue(string network, int mediation, double revenue, string currency, IReadOnlyDictionary<string, string> parameters) { }
}
