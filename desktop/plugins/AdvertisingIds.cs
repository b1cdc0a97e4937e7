using Engine;
using Halvark;

namespace Desktop;

/// <summary>A desktop has no advertising id. The id that the maker's games share is one of this game's own.</summary>
sealed class AdvertisingIds : IDesktopPlugin
{
    const string AppSetIdKey = "Desktop_AppSetId";

    public void Register(Plugins plugins)
    {
        plugins["com.halvark.idfaplugin.IDFAPlugin"] = new() { ["getCachedIDFA"] = _ => $"{IDFAPlugin.ZeroIDFA};True" };
        plugins["com.halvark.setappidplugin.SetAppIdPlugin"] = new() { ["getCachedSetAppId"] = _ => AppSetId() };
    }

    static string AppSetId()
    {
        var preferences = App.Current.Preferences;
        if (!preferences.Has(AppSetIdKey)) preferences.Set(AppSetIdKey, Guid.NewGuid().ToString());
        return preferences.Get(AppSetIdKey, "")!;
    }
}
