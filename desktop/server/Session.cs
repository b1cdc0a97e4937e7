using System.Security.Cryptography;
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
        ["configs"] = Configs(server),
    };

    static JObject Settings(LoopbackServer server)
    {
        var path = Path.Combine(server.ContentFolder, "server", "settings.json");
        return File.Exists(path) ? JObject.Parse(File.ReadAllText(path)) : [];
    }

    static JObject Configs(LoopbackServer server)
    {
        var configs = new JObject();
        Add("chapter_set", "BuiltInLevels/config.json");
        return configs;

        void Add(string name, string file)
        {
            var path = Path.Combine(server.ContentFolder, file);
            if (!File.Exists(path)) return;

            // The game keeps files by their address, so a changed file needs a new one.
            var version = Convert.ToHexStringLower(SHA256.HashData(File.ReadAllBytes(path)))[..8];
            configs[name] = new JObject { ["url"] = $"{server.Address}{FilesEndpoint.Root}/{file}?v={version}" };
        }
    }
}
