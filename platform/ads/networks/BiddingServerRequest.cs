using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Halvark.Ads;

sealed class BiddingServerRequest : RequestMessage
{
    /// <summary>By the names of the bidders.</summary>
    [JsonProperty("bidder_data")]
    public Dictionary<string, JObject> BidderData { get; } = [];
}
