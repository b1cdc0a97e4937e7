/*
 * Checks that an interstitial slot with six ad networks sends one request for each of them, shows
 * nothing and logs no error. The slot comes from a local override of the remote configuration, set
 * before the game starts.
 */
using Halvark;
using Halvark.Ads;

namespace Desktop.Tests;

public class AdNetworkTests
{
    [Fact]
    public void Every_network_is_asked_in_turn_and_has_nothing()
    {
        string[] networks = ["max", "google", "meta", "liftoff", "inmobi", "bidmachine"];
        // One ad unit for each network: "max" gets the id "max_1".
        var units = string.Join(',', networks.Select(name => $$"""{ "adunit": { "mediation": "{{name}}", "android_adunit_id": "{{name}}_1" } }"""));
        using var game = new ServedGame();
        SDK.RemoteConfig.SetLocalOverrides($$"""{ "ad_remote_config": { "interstitial_adslots": { "adslots": { "a": { "adunits": [{{units}}] } } } } }""");
        game.Start();
        game.Host.Complete(SDK.GameServer.InitCallTask);
        var manager = (AdManager)SDK.Ads;
        game.Host.Complete(manager.Init());
        game.Host.Advance(3);

        Assert.Equal(2, game.Requests.Count(request => request.Path == "/zbx/auction"));
        Assert.Equal(networks.Length, manager.Stats.Runtime(AdFormat.Interstitial).RequestCount);
        Assert.False(manager.ShowInterstitial("p").WasShown);
        Assert.Empty(game.Errors);
    }
}
