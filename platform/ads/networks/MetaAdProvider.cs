/*
 * Builds Meta's part of an auction request and keeps its test mode in the preferences.
 * NativeZbxAdProvider does the rest of the bidding and passes in the token and the advertising id.
 */
using Newtonsoft.Json.Linq;

namespace Halvark.Ads;

sealed class MetaAdProvider() : NativeZbxAdProvider("meta", "Meta", "com.halvark.metaadprovider.MetaAdProvider", "facebook")
{
    const string TestModeKey = "KVQ_AdManager_Meta_IsInTestMode";

    /// <summary>
    /// Stored, so it outlasts a restart, unlike the base property. It sets "test" in the bid
    /// request and goes to the plugin with each load.
    /// </summary>
    public override bool TestMode
    {
        get => PreferencesEx.GetBool(TestModeKey);
        set => PreferencesEx.SetBool(TestModeKey, value);
    }

    protected override JObject CreateBiddingRequest(string auctionId, string token, string adUnitId, float cpmFloor, string idfa)
    {
        if (idfa == IDFAPlugin.ZeroIDFA) Logger.Warning?.Log("IDFA is zero. Bidder may not bid");
        // The part before the first underscore: "123_456" gives "123", and an id without one is
        // used whole.
        var platform = adUnitId.Split('_')[0];
        return new()
        {
            ["id"] = auctionId,
            ["user"] = new JObject { ["buyeruid"] = token },
            ["ext"] = new JObject { ["platformid"] = platform },
            ["device"] = DeviceOf(idfa),
            ["app"] = new JObject
            {
                ["publisher"] = new JObject { ["id"] = platform },
                ["ver"] = Device.Current.AppVersion,
                ["bundle"] = Device.Current.AppIdentifier,
            },
            ["regs"] = new JObject { ["coppa"] = 0 },
            ["test"] = TestMode ? 1 : 0,
            ["at"] = 2,
            ["tmax"] = 2000,
            ["cur"] = new JArray("USD"),
            ["imp"] = new JArray(ImpressionOf(adUnitId, cpmFloor)),
        };
    }
}
