namespace Halvark;

/// <summary>Asks the system for the advertising id.</summary>
public static class IDFAPlugin
{
    public const string ZeroIDFA = "00000000-0000-0000-0000-000000000000";

    const string ClassName = "com.halvark.idfaplugin.IDFAPlugin";

    public enum Status
    {
        NotDetermined,
        Restricted,
        Denied,
        Authorized,
    }

    /// <summary>Only some phones ask the player before an id is given out.</summary>
    public static Status AuthorizationStatus => Status.Authorized;

    public static void RequestAuthorization(Action<Status> callback) => callback(AuthorizationStatus);

    /// <summary>The zero id when tracking is limited or the system has none.</summary>
    public static async Task<string> RequestIDFA()
    {
        var answer = Plugins.Call<string>(ClassName, "getCachedIDFA") ?? await Plugins.Ask<string>(ClassName, "getIDFA");
        if (answer == null) return ZeroIDFA;

        // The id, then whether tracking is limited: "id;True".
        var parts = answer.Split(';');
        return bool.Parse(parts[1]) ? ZeroIDFA : parts[0];
    }
}
