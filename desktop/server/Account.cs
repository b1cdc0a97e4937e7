using Halvark;
using Halvark.LiveOpsClient;

namespace Desktop;

/// <summary>One installation of the game, as the server knows it.</summary>
sealed class Account
{
    public string InstallId { get; init; } = "";

    public string PublicId { get; init; } = "";

    public string Token { get; init; } = "";

    /// <summary>Under which the push service reaches the player; null when nothing may be sent.</summary>
    public string? PushToken { get; set; }

    /// <summary>Scrapbooks are counted from it. Null until the first session.</summary>
    public DateOnly? FirstDay { get; set; }

    /// <summary>Rewards that the game has not consumed yet.</summary>
    public List<UserReward> Grants { get; init; } = [];

    /// <summary>Store products that the player has begun to buy.</summary>
    public HashSet<string> Intents { get; init; } = [];

    /// <summary>What was offered when the player last began to buy it, by the store's id: a sale may end before the payment comes.</summary>
    public Dictionary<string, ShopItem> Offers { get; init => field = value ?? []; } = [];

    /// <summary>What each transaction of the store was answered with, so that it pays once.</summary>
    public Dictionary<string, long[]> Purchases { get; init; } = [];

    /// <summary>Popups of campaigns, and when the last one was sent.</summary>
    public int PopupsSeen { get; set; }

    public DateTimeOffset LastPopup { get; set; }
}
