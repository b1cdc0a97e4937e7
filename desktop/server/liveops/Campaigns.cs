using Newtonsoft.Json.Linq;

namespace Desktop;

/// <summary>
/// The popups of "server/liveops/campaigns.json". Their ends are written there in hours from now; all are in the bundle
/// "server/popups/popups".
/// </summary>
static class Campaigns
{
    public static JObject Load(LoopbackServer server, DateTimeOffset now)
    {
        var all = JObject.Parse(File.ReadAllText(Path.Combine(server.ContentFolder, "server", "liveops", "campaigns.json")));
        foreach (var hours in all.SelectTokens("$..hours").Cast<JValue>().ToList())
        {
            var owner = (JObject)hours.Parent!.Parent!;
            owner[owner.ContainsKey("icon") ? "valid_to" : "timer"] = now.AddHours((double)hours).ToUnixTimeSeconds();
        }

        var file = new JObject
        {
            ["asset_bundle"] = new JObject
            {
                ["manifest_url"] = FilesEndpoint.UrlOf(server, "server/popups/list"),
                ["url"] = FilesEndpoint.UrlOf(server, "server/popups/popups"),
            },
        };
        foreach (var layout in all.SelectTokens("$..layout").ToList()) layout.Parent!.Parent!["file"] = file;
        return all;
    }
}
