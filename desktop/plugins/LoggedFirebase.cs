using Halvark;
using Halvark.Logging;

namespace Desktop;

/// <summary>Stands in for Firebase Analytics: the log shows what it would hear.</summary>
sealed class LoggedFirebase : IFirebaseAnalytics
{
    readonly ILogger logger = LoggerFactory.Default.GetLogger("Firebase");

    public Task<bool> CheckDependencies() => Task.FromResult(true);

    public void SetCollectionEnabled(bool enabled) => logger.Info?.Log($"Collection enabled: {enabled}");

    public void SetUserId(string id) => logger.Info?.Log($"User id: {id}");

    public void SetUserProperty(string name, string value) => logger.Info?.Log($"User property {name}: {value}");

    public void LogEvent(string name, IReadOnlyDictionary<string, object> parameters) => logger.Info?.Log($"Event {name} {JSON.Serialize(parameters)}");

    public Task<string?> GetInstanceId() => Task.FromResult<string?>("");
}
