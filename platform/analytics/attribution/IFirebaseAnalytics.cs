namespace Halvark;

/// <summary>What the game asks of Firebase Analytics.</summary>
public interface IFirebaseAnalytics
{
    /// <summary>Whether the service can be used here. Until the answer is yes, nothing else is called.</summary>
    Task<bool> CheckDependencies();

    void SetCollectionEnabled(bool enabled);

    void SetUserId(string id);

    void SetUserProperty(string name, string value);

    /// <summary>The parameters are texts, 64-bit integers and doubles.</summary>
    void LogEvent(string name, IReadOnlyDictionary<string, object> parameters);

    Task<string?> GetInstanceId();
}
