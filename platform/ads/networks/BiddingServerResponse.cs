/*
 * Carries the auction server's JSON answer to NativeZbxAdProvider.HoldAuction, which takes the
 * price and the payload for the plugin from the first bid.
 */
using Newtonsoft.Json;

namespace Halvark.Ads;

/// <summary>How an auction went. The first bid counts.</summary>
[JsonObject(MemberSerialization.OptIn)]
sealed class BiddingServerResponse
{
    /// <summary>
    /// Null, an empty list and a null first entry are alike to HoldAuction: no bid.
    /// </summary>
    [JsonProperty("bids")]
    public IReadOnlyList<BidData?>? Bids { get; init; }

    [JsonObject(MemberSerialization.OptIn)]
    public sealed class BidData
    {
        /// <summary>US dollars for a thousand impressions.</summary>
        [JsonProperty("price")]
        public float Price { get; init; }

        [JsonProperty("sdk_rendering_data")]
        public RenderingData? SdkRenderingData { get; init; }
    }

    [JsonObject(MemberSerialization.OptIn)]
    public sealed class RenderingData
    {
        [JsonProperty("bid_payload")]
        public string? BidPayload { get; init; }
    }
}
