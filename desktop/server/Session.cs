/*
 * Builds the JSON that opens a session out of files in the content folder and addresses made by
 * other endpoints. Begin gathers the parts; Read supplies the settings and the update notice, and
 * turns a missing file into an empty object. An entry whose source yields null is left out of the
 * answer instead of being sent empty.
 */
using Newtonsoft.Json.Linq;

namespace Desktop;

/// <summary>What the game is told when a session begins: settings from "server/settings.json" and where configurations lie.</summary>
static class Session
{
    public static JObject Begin(ServerRequest request, Account account)
    {
        var session = new JObject
        {
            ["account"] = new JObject { ["public_id"] = account.PublicId },
            ["settings"] = Read(request.Server, "settings.json"),
            ["data_regulations"] = new JObject { ["gdpr"] = false },
            ["configs"] = Configs(request.Server, account),
            ["asset_bundle_config"] = BundlesEndpoint.All(request.Server),
        };
        if (Update(request) is { } update) session["update_required"] = update;
        return session;
    }

    /// <summary>What "server/update.json" asks of versions that are older than the one it names.</summary>
    static JObject? Update(ServerRequest request)
    {
        var update = Read(request.Server, "update.json");
        // Both versions must parse, so without "update.json" or "app_version" nothing is asked.
        // Parts compare as numbers: 1.9 is older than 1.10.
        return Version.TryParse((string?)update["version"], out var wanted) && Version.TryParse((string?)request.Body["app_version"], out var running) && running < wanted
            ? update
            : null;
    }

    static JObject Read(LoopbackServer server, string name)
    {
        var path = Path.Combine(server.ContentFolder, "server", name);
        return File.Exists(path) ? JObject.Parse(File.ReadAllText(path)) : [];
    }

    static JObject Configs(LoopbackServer server, Account account)
    {
        var configs = new JObject();
        if (FilesEndpoint.UrlOf(server, "BuiltInLevels/config") is { } chapters) configs["chapter_set"] = new JObject { ["url"] = chapters };
        // UrlFor also writes: an account without a first day gets today's local date and is saved.
        if (ScrapbooksEndpoint.UrlFor(server, account, DateOnly.FromDateTime(DateTime.Now)) is { } scrapbooks) configs["progression_events"] = new JObject { ["url"] = scrapbooks };
        return configs;
    }
}
