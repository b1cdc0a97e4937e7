/*
 * Checks how reward descriptions from the server turn into inventory items, and how items that are
 * not in play are removed or replaced. Rewards are read from JSON, passed through RewardProcessor
 * and printed as short text for comparison. The static methods convert and count; an instance also
 * needs the economy and the booster configuration, which CreateProcessor sets up. The same filter
 * is followed into the rewards promised for an app update.
 */
using Engine;
using Halvark;

namespace Tiles.Tests;

public class RewardProcessorTests : IDisposable
{
    /// <summary>
    /// The default reward as Print shows it, expected wherever a description is faulty.
    /// </summary>
    const string AllOfEach = "chest powerup_magicmatch 5, powerup_shuffle 5, powerup_undo 5";
    const string NoBoosters = """{"pre_game_boosters":{"unlock_configs":{"booster_transform":{"enabled":false}}}}""";

    readonly TestHost host = new();

    /// <summary>
    /// Built for its effect alone: the static methods get no configuration as an argument, so one
    /// has to exist before they run.
    /// </summary>
    public RewardProcessorTests() => _ = new TileGameConfig(new FakeRemoteConfig());

    public void Dispose() => host.Dispose();

    /// <summary>
    /// The quantity of a chest multiplies its content: 3 chests with 1 undo and 10 coins give 3 and
    /// 30. An empty entry is skipped, and zero chests leave an empty chest, whereas a zero quantity
    /// outside a chest is faulty. Reward types differ from item ids: "booster_destruct" becomes the
    /// item "booster_destruction", but the item id is not accepted as a type.
    /// </summary>
    [Theory]
    [InlineData("""{"reward_type":"booster_destruct","quantity":2}""", "booster_destruction 2")]
    [InlineData("""{"reward_type":"chest","quantity":3,"content":[{"reward_type":"power_up_undo","quantity":1},{"reward_type":"coins","quantity":10}]}""", "chest powerup_undo 3, coins 30")]
    [InlineData("""{"reward_type":"chest","quantity":0,"content":[{"reward_type":"coins","quantity":10}]}""", "chest ")]
    [InlineData("""{"reward_type":"chest","quantity":1,"content":[null,{"reward_type":"coins","quantity":10}]}""", "chest coins 10")]
    // More than the inventory can count.
    [InlineData("""{"reward_type":"coins","quantity":9000000000}""", "coins 2147483647")]
    [InlineData("""{"reward_type":"chest","quantity":9000000000000000000,"content":[{"reward_type":"coins","quantity":9000000000}]}""", "chest coins 2147483647")]
    // Faulty ones become the default reward as a whole.
    [InlineData("""{"reward_type":"booster_destruction","quantity":2}""", AllOfEach)]
    [InlineData("""{"reward_type":"power_up_match","quantity":0}""", AllOfEach)]
    [InlineData("""{"reward_type":"chest","quantity":1,"content":[{"reward_type":"coins","quantity":10},{"reward_type":"chest","quantity":1}]}""", AllOfEach)]
    public void A_reward_becomes_items(string reward, string items) => Assert.Equal(items, Print(RewardProcessor.GetRewardResult(Read(reward))!));

    /// <summary>
    /// Unlike GetRewardResult this count goes into nested chests: 2 * (3 + 2 * 1) = 10. It is done
    /// twice because a count that multiplied the quantities in place would give a larger number the
    /// second time.
    /// </summary>
    [Fact]
    public void What_chests_hold_in_the_end_is_counted_without_touching_them()
    {
        var chest = Read("""
            {"reward_type":"chest","quantity":2,"content":[
                {"reward_type":"power_up_undo","quantity":3},
                {"reward_type":"chest","quantity":2,"content":[{"reward_type":"power_up_undo","quantity":1}]}]}
            """);
        for (var i = 0; i < 2; i++) Assert.Equal("powerup_undo 10", Print(RewardProcessor.GetRecursiveRewardResult(chest)));
    }

    [Theory]
    [InlineData(true, "{}", "coins 5")]
    [InlineData(false, "{}", "")]
    // One booster is switched off, of the other nothing is said.
    [InlineData(true, NoBoosters, "coins 5, booster_destruction 5")]
    public void Items_that_are_not_in_play_are_taken_out(bool hasCoins, string config, string items)
    {
        var processor = CreateProcessor(hasCoins, config);
        var result = new RewardResultData();
        foreach (var id in (string[])["coins", "booster_transform", "booster_destruction"]) result.Add(id, 5);
        // The filters are chained, boosters first and then coins, and both hand on a result that
        // keeps what is allowed.
        Assert.Equal(items, Print(processor.FilterCoinsRewards(processor.FilterBoosterRewards(result))));
        // True in all three cases, even the last, where the item itself stays. The answer says
        // that the type is subject to the filter, not that it is switched off.
        Assert.True(processor.IsRewardRequiredToBeFiltered("booster_destruct"));
    }

    /// <summary>
    /// The chest is opened and its coins are listed beside the other coins without being summed.
    /// Without coins nothing is left, since the other booster is off too, and the default of two
    /// matches returns.
    /// </summary>
    [Theory]
    [InlineData(true, "coins 10, coins 5")]
    [InlineData(false, "power_up_match 2")]
    public void An_update_promises_only_what_is_in_play(bool hasCoins, string rewards)
    {
        var chest = """{"reward_type":"chest","quantity":1,"content":[{"reward_type":"coins","quantity":10},{"reward_type":"booster_transform","quantity":1}]}""";
        var updates = new AppUpdateRequestSettingsProvider(CreateProcessor(hasCoins, NoBoosters));
        Assert.Equal("power_up_match 2", Print(updates));
        updates.UpdateSettings(new() { Type = "soft", Rewards = [Read(chest), Read("""{"reward_type":"coins","quantity":5}""")] });
        Assert.Equal(rewards, Print(updates));
        // A new provider must give the same list without an update, so the settings have been
        // saved.
        Assert.Equal(rewards, Print(new AppUpdateRequestSettingsProvider(CreateProcessor(hasCoins, NoBoosters))));

        static string Print(AppUpdateRequestSettingsProvider updates) => string.Join(", ", updates.Rewards.Select(reward => $"{reward.RewardType} {reward.Quantity}"));
    }

    /// <summary>
    /// GetFilteredReward takes two replacements, one for a single item and one for a chest left
    /// without content. Assert.Same shows that the given object itself comes back. Of the sources
    /// tried with an empty result, "Map" gets its default in a chest and "Daily_Gift" gets it
    /// plain.
    /// </summary>
    [Fact]
    public void A_chest_that_would_be_empty_is_replaced()
    {
        var processor = CreateProcessor(hasCoins: false, "{}");
        var (item, chest) = (RewardExtensions.DefaultReward, RewardExtensions.EmptyChestDefaultReward);

        Assert.Same(item, processor.GetFilteredReward(Read("""{"reward_type":"coins","quantity":10}"""), item, chest));
        Assert.Same(chest, processor.GetFilteredReward(Read("""{"reward_type":"chest","quantity":1,"content":[{"reward_type":"coins","quantity":10}]}"""), item, chest));
        Assert.Equal("chest powerup_magicmatch 2", Print(RewardProcessor.GiveDefaultRewardsIfNoRewardsGiven("Map", new())));
        Assert.Equal("powerup_magicmatch 2", Print(RewardProcessor.GiveDefaultRewardsIfNoRewardsGiven("Daily_Gift", new())));
    }

    static Reward Read(string json) => JSON.Deserialize<Reward>(json)!;

    /// <summary>
    /// The word "chest " is printed even when there are no items, which is why an empty chest is
    /// expected as "chest " with its space.
    /// </summary>
    static string Print(RewardResultData result) =>
        (result.IsChest ? "chest " : "") + string.Join(", ", result.Items.Select(item => $"{item.Id} {item.Count}"));

    /// <summary>
    /// Replaces the configuration made in the constructor, so a test can choose its boosters. Only
    /// the coins get a value; prices and shop are fakes without one.
    /// </summary>
    static RewardProcessor CreateProcessor(bool hasCoins, string config)
    {
        _ = new TileGameConfig(new FakeRemoteConfig(config));
        return new(new(
            Fake.Of<IConfigProvider<CoinsConfig>>(new CoinsConfig { Enable = hasCoins }), Fake.Of<IConfigProvider<PricesConfig>>(), Fake.Of<IConfigProvider<ShopConfig>>()));
    }
}
