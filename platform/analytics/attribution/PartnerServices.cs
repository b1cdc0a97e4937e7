using Engine;

namespace Halvark;

/// <summary>The services of others that hear of events. The program sets those that its system has, before the platform starts.</summary>
public sealed class PartnerServices
{
    public static PartnerServices Current => App.Share<PartnerServices>();

    public IFirebaseAnalytics Firebase { get; set; } = new NoFirebase();

    public IAppsFlyer AppsFlyer { get; set; } = new NoAppsFlyer();

    public IAdjust Adjust { get; set; } = new NoAdjust();
}
