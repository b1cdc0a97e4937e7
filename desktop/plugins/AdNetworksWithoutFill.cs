using Halvark;
using Halvark.Ads;

namespace Desktop;

/// <summary>Ad networks have no version for a desktop. They answer like those that have no advert at the moment.</summary>
sealed class AdNetworksWithoutFill : IDesktopPlugin
{
    static readonly string[] ClassNames =
    [
        "com.halvark.googleadprovider.GoogleAdProvider",
        "com.halvark.metaadprovider.MetaAdProvider",
        "com.halvark.liftoffadprovider.LiftoffAdProvider",
        "com.halvark.inmobiadprovider.InMobiAdProvider",
        "com.halvark.bidmachineadprovider.BidMachineAdProvider",
    ];

    public void Register(Plugins plugins)
    {
        foreach (var name in ClassNames) plugins[name] = new() { [Plugin.New] = _ => Network(plugins) };
        plugins["com.halvark.liftoff.LiftoffPublisherSignals"] = Signals("setLast30DaysUserPltvUsd");
        plugins["com.halvark.inmobi.InMobiPublisherSignals"] = Signals("set");
        AdNetworks.Current.Max = new MaxWithoutFill();
    }

    static Plugin Signals(string set) => new() { ["getInstance"] = _ => new Plugin { [set] = _ => null, ["clearAll"] = _ => null } };

    static Plugin Network(Plugins plugins)
    {
        var receiver = "";
        return new()
        {
            ["configure"] = a => receiver = (string)a[0]!,
            ["isInitialized"] = _ => true,
            ["getInterstitialAdUnit"] = a => AdUnit((string)a[0]!, "OnInterstitialLoadFailedEvent"),
            ["getRewardedVideoAdUnit"] = a => AdUnit((string)a[0]!, "OnRewardedAdLoadFailedEvent"),
        };

        Plugin AdUnit(string id, string failure) => new()
        {
            ["requestBiddingToken"] = _ => Send(new { action = "OnTokenCollected", adUnitId = id, token = "desktop" }),
            ["requestWithBidPayload"] = _ => Send(new { action = failure, adunit_id = id, error_message = "no fill" }),
            ["requestWithCpmFloor"] = _ => Send(new { action = failure, adunit_id = id, error_message = "no fill" }),
        };

        object? Send(object message)
        {
            plugins.Send(receiver, "MessageFromNative", JSON.Serialize(message));
            return null;
        }
    }
}
