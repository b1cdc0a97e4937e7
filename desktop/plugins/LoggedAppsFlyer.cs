using Halvark;
using Halvark.Logging;

namespace Desktop;

/// <summary>Stands in for AppsFlyer: the log shows what it would hear.</summary>
sealed class LoggedAppsFlyer : IAppsFlyer
{
    readonly ILogger logger = LoggerFactory.Default.GetLogger("AppsFlyer");

    public void SetDebugMode(bool enabled) => logger.Info?.Log($"Debug mode: {enabled}");

    public void SetCustomerUserId(string id) => logger.Info?.Log($"User id: {id}");

    public void Initialise(string devKey, string appleAppId, IAppsFlyerReceiver receiver) => logger.Info?.Log("Initialise");

    public void SubscribeToDeepLinks() => logger.Info?.Log("Subscribe to deep links");

    public void WaitForTrackingAuthorisation(int timeoutSeconds) => logger.Info?.Log($"Wait for tracking authorisation: {timeoutSeconds} s");

    public void SetTcfDataCollection(bool enabled) => logger.Info?.Log($"TCF data collection: {enabled}");

    public void Start() => logger.Info?.Log("Start");

    public void StartAdRevenue() => logger.Info?.Log("Start ad revenue");

    public string? GetId() => null;

    public void SendEvent(string name, IReadOnlyDictionary<string, string> values) => logger.Info?.Log($"Event {name} {JSON.Serialize(values)}");

    public void SetUninstallToken(string token) => logger.Info?.Log("Uninstall token set");

    public void LogAdRevenue(string network, int mediation, double revenue, string currency, IReadOnlyDictionary<string, string> parameters) =>
        logger.Info?.Log($"Ad revenue {network} {mediation} {revenue} {currency} {JSON.Serialize(parameters)}");
}
