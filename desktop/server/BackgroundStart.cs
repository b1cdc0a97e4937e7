using Engine;
using Halvark;
using Halvark.LiveOpsClient;
using Newtonsoft.Json.Linq;

namespace Desktop;

/// <summary>
/// Does on other threads, while the window opens, what the first call to the game server would otherwise cost
/// the first frames.
/// </summary>
static class BackgroundStart
{
    /// <summary>Starts a server of the program's own, unless the arguments name another one.</summary>
    public static Task<LoopbackServer?> Run(LaunchArguments arguments, string contentFolder, Files files)
    {
        Task.Run(WarmUpJson);
        var isNamed = !string.IsNullOrEmpty(arguments["gsurl"]) || arguments["server_env"] is "production" or "staging";
        return isNamed ? Task.FromResult<LoopbackServer?>(null) : Task.Run(() => StartServer(contentFolder, files));
    }

    /// <summary>The game can be played without it.</summary>
    static LoopbackServer? StartServer(string contentFolder, Files files)
    {
        try
        {
            var server = LoopbackServer.Start(contentFolder, files);
            _ = WarmUpHttp(server.Address);
            return server;
        }
        catch (Exception e)
        {
            Log.Error($"The game has no server of its own: {e.Message}");
            return null;
        }
    }

    static void WarmUpJson()
    {
        JSON.Deserialize<GameServerConfig>("{}");
        JSON.Deserialize<InitCallResponse>("""{"settings": {}, "configs": {"a": {"url": ""}}}""");
        JSON.Serialize(new InstallInitCallRequest { Screen = new(), Attribution = new() { Adjust = new() } });
        JSON.Serialize(new Event { Payload = new() { ["count"] = 1 } });
        JSON.Deserialize<Shop>("""{"sections": {"a": {"items": [{"price_type": "ads", "price": {}, "sale": {}, "product": {"content": [{}]}}]}}}""");
        JSON.Deserialize<CreativeModel>("""{"file": {"asset_bundle": {}}, "layout": [{"type": "text", "value": {}}]}""");
        JSON.Convert<Dictionary<string, float>>(new JObject());
    }

    static async Task WarmUpHttp(string address)
    {
        using var client = new HttpClient();
        using var answer = await client.PostAsync(address, new StringContent(""));
    }
}
