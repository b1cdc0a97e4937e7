using Newtonsoft.Json.Linq;

namespace Desktop;

/// <summary>What the game is told when a session begins: settings from "server/settings.json" and where configurations lie.</summary>
static class Session
{
    public static JObject Begin(LoopbackServer server, Account account) => new()
    {
        ["account"] = new JObject { ["public_id"] = account.PublicId },
        ["settings"] = Settings(server),
        ["data_regulations"] = new JObject { ["gdpr"] = false },
        ["configs"] = Configs(server, account),
        ["asset_bundle_config"] = BundlesEndpoint.All(server),
    };

    static JObject Settings(LoopbackServer server)
    {
        var path = Path.Combine(server.ContentFolder, "server", "settings.json");
        return File.Exists(path) ? JObject.Parse(File.ReadAllText(path)) : [];
    }

    static JObject Configs(LoopbackServer server, Account account)
    {
        var configs = new JObject();
        if (FilesEndpoint.UrlOf(server, "BuiltInLevels/config") is { } chapters) configs["chapter_set"] = new JObject { ["url"] = chapters };
        if (ScrapbooksEndpoint.UrlFor(server, account, DateOnly.FromDateTime(DateTime.Now)) is { } scrapbooks) configs["progression_events"] = new JObject { ["url"] = scrapbooks };
        return configs;
    }
}
