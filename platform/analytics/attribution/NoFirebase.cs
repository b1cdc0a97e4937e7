/*
 * Answers that Firebase cannot be used and ignores all else.
 */
namespace Halvark;

/// <summary>For systems without the service.</summary>
sealed class NoFirebase : IFirebaseAnalytics
{
    /// <summary>
    /// By the interface's rule, this answer means that no other method is called.
    /// </summary>
    public Task<bool> CheckDependencies() => Task.FromResult(false);

    public void SetCollectionEnabled(bool enabled) { }

    public void SetUserId(string id) { }

    public void SetUserProperty(string name, string value) { }

    public void LogEvent(string name, IReadOnlyDictionary<string, object> parameters) { }

    /// <summary>
    /// Completes at once, so an await goes on with null.
    /// </summary>
    public Task<string?> GetInstanceId() => Task.FromResult<string?>(null);
}
