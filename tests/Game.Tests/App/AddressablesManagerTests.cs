/*
 * Checks that AddressablesManager hands out one shared asset whether it is asked for by address or
 * by id, until that asset is unloaded. A second test loads each address that the preloaders of a
 * running game name.
 */
using Engine;

namespace Tiles.Tests;

public class AddressablesManagerTests
{
    [Fact]
    public void Loads_of_one_address_share_what_was_loaded()
    {
        using var host = new TestHost();
        host.Frame(0);
        var made = 0;
        // The counter tells a shared asset from a new one: both first loads give "config 1", so
        // the factory ran once. Unloading by id makes the next load by address run it again, which
        // gives "config 2".
        host.App.Assets.Register("Config", () => $"config {++made}", id: "7c");
        var manager = new AddressablesManager(host.App.Assets);

        var first = manager.LoadAssetAsync<string>("Config");
        var second = manager.LoadAssetReferenceAsync<string>(new("7c"));
        Assert.Equal(("config 1", "config 1"), (host.Complete(first), host.Complete(second)));
        Assert.Equal("config 1", manager.LoadAsset<string>("Config"));
        Assert.Null(manager.LoadAsset<Version>("Config"));

        manager.UnloadAsset(new AssetReference("7c"));
        Assert.Equal("config 2", manager.LoadAsset<string>("Config"));
        Assert.Null(manager.LoadAsset<string>("Nothing"));
        Assert.Null(manager.LoadAssetReference<string>(new("nothing")));
        Assert.Equal(2, host.Log.Count(line => line.Kind == LogKind.Warning));
    }

    [Fact]
    public void What_a_scene_loads_ahead_exists()
    {
        using var game = new RunningGame();
        var assets = game.Get<IAddressablesManager>();
        Assert.All(game.Get<IAddressablePreloader[]>().SelectMany(preloader => preloader.Addresses), address => Assert.NotNull(assets.LoadAsset<object>(address)));
    }
}
