/*
 * Loads interstitials by auction on top of NativeAdProvider. Bid collects a token from the plugin,
 * sends it to the server through HoldAuction, remembers the win and hands the payload to the
 * plugin. The token comes back as a message through Process, which completes the task that
 * CollectToken left in tokens. Later messages about the ad unit pass through ConvertAdInfo and
 * ConvertErrorInfo, which add what wins holds. Subclasses supply the request itself, and other
 * formats take the base path.
 */
using System.Globalization;
using Engine;
using Newtonsoft.Json.Linq;

namespace Halvark.Ads;

/// <summary>
/// A network that bids for each interstitial at the maker's auction. What it bids is what the advert earns. Its rewarded
/// videos are loaded like those of other networks.
/// </summary>
/// <param name="bidder">Its name at the auction.</param>
abstract class NativeZbxAdProvider(string name, string label, string className, string bidder) : NativeAdProvider(name, label, className)
{
    const string StagingServer = "https://zbx-staging.invalid";
    const string ProductionDomain = "zbx.invalid";

    /// <summary>
    /// The latest token request of each ad unit. Entries stay after the answer, and the Try methods
    /// ignore a repeated one.
    /// </summary>
    readonly Dictionary<string, TaskCompletionSource<string>> tokens = [];

    /// <summary>By ad unit: the auction that it won last, and its price for one impression.</summary>
    readonly Dictionary<string, (string AuctionId, double Revenue)> wins = [];

    /// <summary>
    /// A non-empty "zbxurl" on the command line goes before everything. Otherwise the app's
    /// environment picks production, with the app id in the host name, or staging.
    /// </summary>
    string ServerUrl => CommandLine.Get("zbxurl") is { Length: > 0 } url ? url
        : AdManager.Proxy.AppInfo.ProductionServerEnvironment ? $"https://{AdManager.Proxy.AppInfo.AppId}.{ProductionDomain}"
        : StagingServer;

    public override void Request(AdFormat format, string adUnitId, float cpmFloor, IAdUnitSettings settings)
    {
        if (format == AdFormat.Interstitial) Bid(adUnitId, cpmFloor).Forget();
        else base.Request(format, adUnitId, cpmFloor, settings);
    }

    /// <summary>The network's own part of the bid request, as OpenRTB 2.5 has it.</summary>
    protected abstract JObject CreateBiddingRequest(string auctionId, string token, string adUnitId, float cpmFloor, string idfa);

    protected static JObject DeviceOf(string idfa) => new()
    {
        ["ifa"] = idfa,
        ["lmt"] = 0,
        ["dnt"] = 0,
        ["os"] = "android",
        ["osv"] = Device.Current.OperatingSystem,
    };

    protected static JObject ImpressionOf(string adUnitId, float cpmFloor) => new()
    {
        ["id"] = "wont-affect-bidding-but-cant-be-null",
        ["instl"] = 1,
        ["tagid"] = adUnitId,
        ["bidfloor"] = cpmFloor,
        ["secure"] = 1,
        ["banner"] = new JObject { ["w"] = 0, ["h"] = 0 },
    };

    protected override void Process(string action, JObject message)
    {
        switch (action)
        {
            case "OnTokenCollected":
                Answer()?.TrySetResult(Text(message, "token"));
                break;
            case "OnTokenCollectionFailed":
                // InvalidDataException marks this as an ordinary "no bid" for Bid, which then does
                // not log it as an exception.
                Answer()?.TrySetException(new InvalidDataException($"Failed to get bidding token: {message["error"]}"));
                break;
            default:
                base.Process(action, message);
                break;
        }

        // Token messages spell the key "adUnitId", whereas advert messages use "adunit_id". An ad
        // unit that nobody asked about gives null, and the message is dropped.
        TaskCompletionSource<string>? Answer() => tokens.GetValueOrDefault(Text(message, "adUnitId"));
    }

    protected override AdInfo ConvertAdInfo(JObject message)
    {
        var ad = base.ConvertAdInfo(message);
        // The auction's price replaces the revenue in the message. Ad units without a win, such as
        // those of rewarded videos, keep what the plugin sent.
        return wins.TryGetValue(ad.AdUnitId, out var win) ? ad with { Revenue = win.Revenue, AuctionId = win.AuctionId } : ad;
    }

    protected override ErrorInfo ConvertErrorInfo(JObject message)
    {
        var error = base.ConvertErrorInfo(message);
        return wins.TryGetValue(error.AdUnit, out var win) ? error with { AuctionId = win.AuctionId } : error;
    }

    async Task Bid(string adUnitId, float cpmFloor)
    {
        string? auctionId = null;
        try
        {
            var token = await CollectToken(adUnitId);
            auctionId = Guid.NewGuid().ToString();
            var (price, payload) = await HoldAuction(auctionId, token, adUnitId, cpmFloor);
            // The price is for a thousand impressions, so a bid of 2.5 earns about 0.0025. It is
            // stored before the plugin is called, so that the loaded message already finds it.
            wins[adUnitId] = (auctionId, price * 0.001f);
            AdUnit(AdFormat.Interstitial, adUnitId).Call("requestWithBidPayload", payload, TestMode);
        }
        catch (Exception e)
        {
            // InvalidDataException stands for the ordinary outcomes: no token, a failed request,
            // no bid or one below the floor. Other exceptions are logged too, and their failure
            // carries no auction id. The id is also null when the token was never collected, as no
            // auction had begun.
            var isExpected = e is InvalidDataException;
            if (!isExpected) Log.Exception(e);
            Logger.Info?.Log($"No bid for ad unit \"{adUnitId}\": {e.Message}");
            var fault = isExpected ? e.Message : $"Exception with message: \"{e.Message}\"";
            EventsOf(AdFormat.Interstitial).FailedToLoad?.SafeInvoke(new(adUnitId, fault, isExpected ? auctionId : null));
        }
    }

    /// <summary>What the network lets itself be recognised by at the auction.</summary>
    Task<string> CollectToken(string adUnitId)
    {
        // Stored before the plugin is asked, because Process can complete only a task that it
        // finds here.
        var answer = tokens[adUnitId] = new();
        AdUnit(AdFormat.Interstitial, adUnitId).Call("requestBiddingToken");
        return answer.Task;
    }

    /// <summary>The price for a thousand impressions, and what the plugin makes the advert of. Throws when there is no good bid.</summary>
    async Task<(float Price, string? Payload)> HoldAuction(string auctionId, string token, string adUnitId, float cpmFloor)
    {
        var idfa = await AdManager.Proxy.IDFA.Get() ?? IDFAPlugin.ZeroIDFA;

        // Forgets the last win before the new auction, so that a failed one leaves no old price or
        // auction id for later messages.
        wins.Remove(adUnitId);
        Logger.Info?.Log($"Starting bidding request for ad unit \"{adUnitId}\"");
        var request = new BiddingServerRequest { BidderData = { [bidder] = CreateBiddingRequest(auctionId, token, adUnitId, cpmFloor, idfa) } };
        var response = await new EngineHttpClient(new Uri(ServerUrl)).SendAsync<BiddingServerResponse, JObject>("/zbx/auction", HttpMethod.Post, request);
        if (!response.IsSuccessful) throw new InvalidDataException("Bid request failed");
        // A null list, an empty one and a null first entry all end here. Bids after the first are
        // not looked at.
        if (response.Data!.Bids is not [{ } bid, ..]) throw new InvalidDataException("Bidder made no bids");
        // A bid equal to the floor is accepted: with a floor of 2, a price of 2 passes and 1.99 is
        // refused.
        if (bid.Price < cpmFloor)
        {
            throw new InvalidDataException(string.Create(
                CultureInfo.InvariantCulture, $"Bidder made a bid for ad unit \"{adUnitId}\" of {bid.Price} which was below the floor of {cpmFloor}"));
        }

        return (bid.Price, bid.SdkRenderingData?.BidPayload);
    }
}
