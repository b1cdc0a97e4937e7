using Halvark;

namespace Desktop;

/// <summary>The partner services have no version for a desktop.</summary>
sealed class PartnerLogs : IDesktopPlugin
{
    public void Register(Plugins plugins)
    {
        var services = PartnerServices.Current;
        services.Firebase = new LoggedFirebase();
        services.AppsFlyer = new LoggedAppsFlyer();
        services.Adjust = new LoggedAdjust();
    }
}
