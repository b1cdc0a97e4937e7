using Engine;

namespace Halvark;

/// <summary>An id that all games of the maker on this device share.</summary>
public static class SetAppIdPlugin
{
    const string ClassName = "com.halvark.setappidplugin.SetAppIdPlugin";
    const double Patience = 10;

    /// <summary>Null when the system has none or does not answer in time.</summary>
    public static async Task<string?> RequestSetAppId()
    {
        if (Plugins.Call<string>(ClassName, "getCachedSetAppId") is { Length: > 0 } cached) return cached;
        var request = Plugins.Ask<string>(ClassName, "getSetAppId");
        await Task.WhenAny(request, Wait.Seconds(Patience).AsTask());
        return request.IsCompleted && await request is { Length: > 0 } id ? id : null;
    }
}
