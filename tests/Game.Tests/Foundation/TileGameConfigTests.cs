/*
 * Follows remote settings from the JSON of a FakeRemoteConfig into the static TileGameConfig, into
 * single providers and into the container that the installer fills. Creating a TileGameConfig
 * connects its static members to the given remote config, so the tests throw the instance away and
 * read from the type. What they mainly tell apart is which values change as soon as the server
 * answers and which wait for an explicit update.
 */
using Engine;

namespace Tiles.Tests;

public class TileGameConfigTests : IDisposable
{
    readonly TestHost host = new(new() { ExpectsExceptions = true });

    public void Dispose() => host.Dispose();

    [Fact]
    public void Without_a_server_everything_has_its_default()
    {
        _ = new TileGameConfig(new FakeRemoteConfig());

        Assert.Equal((100, 15, 1), (TileGameConfig.MinLevelNeeded, TileGameConfig.GoldenTilesUnlockLevel, TileGameConfig.PowerUpForAdCount));
        Assert.False(TileGameConfig.EnableFreePowerUps);
        Assert.Null(TileGameConfig.FlowAfterFirstSplashScreen);
        Assert.Equal([5, 5, 5], TileGameConfig.DefaultReward.Rewards!.Select(reward => reward.Quantity));
        Assert.Equal("saga_map", TileGameConfig.MapConfig.RewardFlow);
        // Missing settings are normal, so falling back to defaults must not log a warning or an
        // error.
        Assert.DoesNotContain(host.Log, line => line.Kind != LogKind.Info);
    }

    [Fact]
    public void Numbers_follow_the_server_at_once_and_objects_with_the_update()
    {
        // 101 is above the upper bound of 100, so the map falls back to 2 themes, while the plain
        // number 7 is taken as it is.
        var remote = new FakeRemoteConfig("""{"min_levels_downloaded":7,"map":{"themes_to_download_ahead":101}}""");
        _ = new TileGameConfig(remote);
        Assert.Equal((7, 2), (TileGameConfig.MinLevelNeeded, TileGameConfig.MapConfig.ThemesToDownloadAhead));

        // The new answer has no min_levels_downloaded, so that number returns to its default of
        // 100 and doesn't keep the earlier 7.
        remote.Update("""{"map":{"themes_to_download_ahead":5}}""");
        Assert.Equal((100, 5), (TileGameConfig.MinLevelNeeded, TileGameConfig.MapConfig.ThemesToDownloadAhead));
    }

    /// <summary>
    /// A quantity of 0 or a blank type makes the reward unusable, and the built-in chest takes its
    /// place.
    /// </summary>
    [Theory]
    [InlineData("""{"reward_type":"coins","quantity":3}""", "coins")]
    [InlineData("""{"reward_type":"coins","quantity":0}""", "chest")]
    [InlineData("""{"reward_type":" ","quantity":1}""", "chest")]
    public void A_broken_default_reward_is_replaced(string reward, string type)
    {
        // With two dollar signs a single brace is plain text and a double one inserts the value.
        _ = new TileGameConfig(new FakeRemoteConfig($$"""{"default_reward":{{reward}}}"""));

        Assert.Equal(type, TileGameConfig.DefaultReward.RewardType);
    }

    [Fact]
    public void Testers_can_force_flags_on()
    {
        _ = new TileGameConfig(new FakeRemoteConfig("""{"enable_free_power_ups":false}"""));
        // The override beats the server's false, and it is kept in the preferences as 1.
        TileGameConfig.EnableFreePowerUpsOverride.Value = true;

        Assert.True(TileGameConfig.EnableFreePowerUps);
        Assert.Equal(1, host.App.Preferences.Get("EnableFreePowerUps", 0));

        TileGameConfig.DisableMagicMatchCooldownOverride.Value = true;
        // Turning on one override must not turn on another.
        Assert.Equal((true, false), (TileGameConfig.DisableMagicMatchCooldown, TileGameConfig.EnableDebugPlay));
    }

    [Fact]
    public void An_experiment_is_called_off_by_its_exact_name()
    {
        var remote = new FakeRemoteConfig("""{"client_experiment":{"disable_experiment_id":"Icons"}}""");
        _ = new TileGameConfig(remote);

        // Upper and lower case count, and an empty name matches nothing.
        Assert.Equal([true, false, false], new[] { "Icons", "icons", "" }.Select(TileGameConfig.ShouldDisableClientExperiment));
        // The name is gone from the new answer, so an experiment that was called off is allowed
        // again.
        remote.Update("{}");
        Assert.False(TileGameConfig.ShouldDisableClientExperiment("Icons"));
    }

    [Fact]
    public void Only_some_providers_follow_the_server_by_themselves()
    {
        var remote = new FakeRemoteConfig();
        // The second argument decides whether the provider reloads when the server answers. This
        // one also validates what it loads.
        using var following = new ValidatableConfigProviderFromRemoteConfig<CoinsConfig>("coins", true, remote);
        using var waiting = new ConfigProviderFromRemoteConfig<CoinsConfig>("coins", false, remote);
        var updates = new List<string>();
        following.ConfigUpdated += () => updates.Add("following");
        waiting.ConfigUpdated += () => updates.Add("waiting");
        following.Initialize();
        waiting.Initialize();

        remote.Update("""{"coins":{"enable":true,"initial_inventory":-3}}""");
        // The initial inventory of -3 is raised to 0 by the validation.
        Assert.Equal((true, 0), (following.Config.Enable, following.Config.InitialInventory));
        Assert.False(waiting.Config.Enable);

        // Without the key both providers keep the config they have: the first stays enabled from
        // the last answer, the second stays at its default.
        remote.Update("{}");
        waiting.UpdateConfig();
        Assert.True(following.Config.Enable);
        Assert.False(waiting.Config.Enable);
        // The first two come from Initialize, the next two from the server's answers and the last
        // from UpdateConfig. Even an answer without the key raises the event.
        Assert.Equal(["following", "waiting", "following", "following", "waiting"], updates);
    }

    [Fact]
    public void The_installer_binds_one_provider_for_each_key()
    {
        using var container = new Container("project");
        var remote = new FakeRemoteConfig("""{"shop":{"enabled":true,"out_of_balance_flow":"shop"},"coins":{"enable":true}}""");
        // The remote config is bound before the container is composed, because the installed
        // providers depend on it. Initialize then makes them load.
        container.Instance<IRemoteConfig>(remote);
        container.Install(new ConfigsInstaller());
        container.Compose();
        container.Initialize();

        Assert.True(container.Get<EconomyConfig>().OpenShopOnOutOfCoins);
        Assert.Equal(15, container.Get<LiveOpsCompositeConfig>().GetEventUnlockLevel("level_express"));
        // An event without an unlock level of its own gets the highest int, which keeps it locked.
        Assert.Equal(int.MaxValue, container.Get<LiveOpsCompositeConfig>().GetEventUnlockLevel("piggy_bank"));

        // Prices must not change under the player's fingers.
        remote.Update("""{"shop":{"enabled":false},"coins":{"enable":false},"prices":{"item_revive":{"coins":1}},"liveops_events":{"level_express":{"unlock_level":3}}}""");
        var economy = container.Get<EconomyConfig>();
        Assert.Equal((true, 100), (economy.OpenShopOnOutOfCoins, economy.PricesConfig.GetPricesForItemType("item_revive")["coins"]));
        // The unlock levels of live events do follow the server at once, unlike the prices and the
        // shop.
        Assert.Equal(3, container.Get<LiveOpsCompositeConfig>().LevelExpressUnlockLevel);
        // This call is what lets the economy take over the new answer, in which the shop and the
        // coins are off.
        economy.UpdateConfigs();
        Assert.False(economy.OpenShopOnOutOfCoins);
    }
}
