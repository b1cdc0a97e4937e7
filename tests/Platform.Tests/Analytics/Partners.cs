/*
 * Records what the SDK tells Firebase, AppsFlyer and Adjust, so that tests can compare it as plain
 * text. The constructor registers the object for all three services, after which events,
 * properties and revenue end up as lines in Heard, and Of picks out those of one service. Calls
 * that only set a service up are ignored, apart from Adjust's settings, which are kept. Numbers
 * are written in the invariant culture, so the lines are the same on any machine.
 */
using static System.FormattableString;

namespace Halvark.Tests;

/// <summary>Stands in for all three partner services, and tells what they heard.</summary>
sealed class Partners : IFirebaseAnalytics, IAppsFlyer, IAdjust
{
    public Partners()
    {
        // Replaces the shared services and settings, so it must run after the TestHost is created
        // and before the platform starts.
        var services = PartnerServices.Current;
        (services.Firebase, services.AppsFlyer, services.Adjust) = (this, this, this);
        SDK.AppsFlyer.Config = new() { DevKey = "key" };
        SDK.Adjust = new AdjustManager { Config = new() { AppToken = "app" } };
    }

    /// <summary>The service, then what it got, without spaces.</summary>
    public List<string> Heard { get; } = [];

    /// <summary>
    /// The answer to Firebase's dependency check; false makes it unusable.
    /// </summary>
    public bool HasFirebase { get; init; } = true;

    /// <summary>
    /// Null until Adjust is initialised. Through it a test can raise AttributionChanged as Adjust
    /// would.
    /// </summary>
    public AdjustSettings? AdjustSettings { get; private set; }

    /// <summary>
    /// The space after the name keeps "AppsFlyer" from also matching the "AppsFlyerRevenue" lines.
    /// Service and space are cut off, so "Firebase level=7" gives "level=7".
    /// </summary>
    public string[] Of(string service) => [.. Heard.Where(line => line.StartsWith(service + " ")).Select(line => line[(service.Length + 1)..])];

    Task<bool> IFirebaseAnalytics.CheckDependencies() => Task.FromResult(HasFirebase);

    void IFirebaseAnalytics.SetCollectionEnabled(bool enabled) { }

    void IFirebaseAnalytics.SetUserId(string id) { }

    void IFirebaseAnalytics.SetUserProperty(string name, string value) => Heard.Add($"Firebase {name}={value}");

    void IFirebaseAnalytics.LogEvent(string name, IReadOnlyDictionary<string, object> parameters) => Hear("Firebase", name, parameters);

    Task<string?> IFirebaseAnalytics.GetInstanceId() => Task.FromResult<string?>("f1");

    void IAppsFlyer.SetDebugMode(bool enabled) { }

    void IAppsFlyer.SetCustomerUserId(string id) { }

    void IAppsFlyer.Initialise(string devKey, string appleAppId, IAppsFlyerReceiver receiver) { }

    void IAppsFlyer.SubscribeToDeepLinks() { }

    void IAppsFlyer.WaitForTrackingAuthorisation(int timeoutSeconds) { }

    void IAppsFlyer.SetTcfDataCollection(bool enabled) { }

    void IAppsFlyer.Start() { }

    void IAppsFlyer.StartAdRevenue() { }

    string? IAppsFlyer.GetId() => "af1";

    void IAppsFlyer.SendEvent(string name, IReadOnlyDictionary<string, string> values) => Hear("AppsFlyer", name, values);

    void IAppsFlyer.SetUninstallToken(string token) { }

    void IAppsFlyer.LogAdRevenue(string network, int mediation, double revenue, string currency, IReadOnlyDictionary<string, string> parameters) =>
        Hear("AppsFlyerRevenue", Invariant($"{network}:{mediation}:{revenue}{currency}"), parameters);

    void IAdjust.AddGlobalParameter(string name, string value) { }

    void IAdjust.Initialise(AdjustSettings settings) => AdjustSettings = settings;

    Task<string> IAdjust.GetDeviceId() => Task.FromResult("a1");

    void IAdjust.SetPushToken(string token) { }

    void IAdjust.TrackEvent(AdjustEvent e) =>
        Hear("Adjust", e.Token + (e.Revenue == null ? "" : Invariant($":{e.Revenue}{e.Currency}:{e.DeduplicationId}")), e.Parameters);

    void IAdjust.TrackAdRevenue(string source, string network, string unit, string placement, double revenue, string currency) =>
        Heard.Add(Invariant($"AdjustRevenue {source}:{network}:{unit}:{placement}:{revenue}{currency}"));

    void Hear<T>(string service, string what, IReadOnlyDictionary<string, T> values) =>
        Heard.Add($"{service} {what}{(values.Count == 0 ? "" : JSON.Serialize(values))}");
}
