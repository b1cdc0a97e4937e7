using Engine;

namespace Halvark;

/// <summary>The advertising id, kept once it is known.</summary>
public sealed class IDFAHelper
{
    const double Patience = 10;

    string idfa = "";
    Action? forceRefreshed;

    public static event Action ForceRefreshed
    {
        add => Shared.forceRefreshed += value;
        remove => Shared.forceRefreshed -= value;
    }

    static IDFAHelper Shared => App.Share<IDFAHelper>();

    /// <summary>The zero id until it is known.</summary>
    public static string Get() => Shared.idfa == "" ? IDFAPlugin.ZeroIDFA : Shared.idfa;

    /// <summary>Waits for the system's answer, but not for ever.</summary>
    public static async Task<string?> GetAsync()
    {
        // The outer await throws what went wrong with the request.
        if (Shared.idfa == "") await await Task.WhenAny(Shared.Request(), Wait.Seconds(Patience).AsTask());
        return Get();
    }

    public static async Task<string?> ForceRefresh()
    {
        Shared.idfa = "";
        var fresh = await GetAsync();
        Shared.forceRefreshed?.Invoke();
        return fresh;
    }

    async Task Request() => idfa = await IDFAPlugin.RequestIDFA();
}
