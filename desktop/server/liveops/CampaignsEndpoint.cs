/*
 * Answers the triggers of one request with popups out of the campaigns file. The campaigns are
 * loaded anew for each request, and each known trigger fills its own key of a shared answer;
 * others are passed over. The account's count of popups and the time of the last one decide what
 * comes next, and are saved as soon as a popup goes out.
 */
using Newtonsoft.Json.Linq;

namespace Desktop;

/// <summary>
/// Hears what the player does. Who looks at the map gets the next popup: one a day, and none before a certain level,
/// unless the campaigns say "always".
/// </summary>
sealed class CampaignsEndpoint : IEndpoint
{
    public string Path => "/api/v1/campaigns";

    public ServerAnswer Answer(ServerRequest request)
    {
        var now = DateTimeOffset.UtcNow;
        var campaigns = Campaigns.Load(request.Server, now);
        var account = request.Server.Accounts.Install((string?)request.Body["install_id"] ?? "");
        var answer = new JObject();
        foreach (var trigger in request.Body["triggers"] ?? new JArray())
        {
            switch ((string?)trigger["key"])
            {
                case "app_open":
                    answer["lasting_creatives"] = campaigns["lasting_creatives"];
                    break;
                case "saga_view" when (bool)campaigns["always"]! || IsDue(trigger, campaigns, account, now):
                    var creatives = (JArray)campaigns["creatives"]!;
                    // The creatives take turns: with 3 of them and 4 popups seen, index 1 is next,
                    // under the id 5.
                    var next = creatives[account.PopupsSeen % creatives.Count];
                    next["id"] = ++account.PopupsSeen;
                    answer["creatives"] = new JArray(next);
                    account.LastPopup = now;
                    request.Server.Accounts.Save();
                    break;
            }
        }

        return ServerAnswer.Json(answer);
    }

    /// <summary>
    /// A trigger without a level is never due, as null &gt;= number is false. Days are calendar
    /// days: after a popup at 23:50 another may come at 00:10.
    /// </summary>
    static bool IsDue(JToken trigger, JObject campaigns, Account account, DateTimeOffset now) =>
        (int?)trigger["arguments"]?["current_saga_level"] >= (int)campaigns["from_level"]! && account.LastPopup.Date != now.Date;
}
