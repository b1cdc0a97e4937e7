/*
 * Builds Liftoff's part of an auction request. The base classes collect the token, hold the
 * auction and load the advert, and call CreateBiddingRequest in between.
 */
using Newtonsoft.Json.Linq;

namespace Halvark.Ads;

sealed class LiftoffAdProvider() : NativeZbxAdProvider("liftoff", "Liftoff", "com.halvark.liftoffadprovider.LiftoffAdProvider", "vungle")
{
    protected override JObject CreateBiddingRequest(string auctionId, string token, string adUnitId, float cpmFloor, string idfa)
    {
        var appId = AdManager.Config?.MediationSettings?.Liftoff?.AppId;
        // A missing id does not stop the bid: the request still goes out, with "id" null or empty.
        if (string.IsNullOrEmpty(appId)) Logger.Warning?.Log("Liftoff App Id was not set. Bidder will not receive any bids.");
        var impression = ImpressionOf(adUnitId, cpmFloor);
        // The token travels inside the impression, whereas MetaAdProvider sends it as the user's
        // "buyeruid".
        impression["ext"] = new JObject { ["vungle"] = new JObject { ["bid_token"] = token } };
        return new()
        {
            ["id"] = auctionId,
            ["device"] = DeviceOf(idfa),
            ["app"] = new JObject { ["id"] = appId, ["ver"] = Device.Current.AppVersion, ["bundle"] = Device.Current.AppIdentifier },
            ["regs"] = new JObject { ["coppa"] = 0 },
            ["test"] = 0,
            ["at"] = 2,
            ["tmax"] = 2000,
            ["cur"] = new JArray("USD"),
            ["imp"] = new JArray(impression),
        };
    }
}
