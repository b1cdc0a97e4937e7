using Newtonsoft.Json.Linq;

namespace Desktop;

/// <summary>Holds auctions for adverts at which nobody bids.</summary>
sealed class AuctionEndpoint : IEndpoint
{
    public string Path => "/zbx/auction";

    public ServerAnswer Answer(ServerRequest request) => ServerAnswer.Json(new()
    {
        ["auction_id"] = Guid.NewGuid().ToString(),
        ["notification_data"] = "",
        ["bids"] = new JArray(),
    });
}
