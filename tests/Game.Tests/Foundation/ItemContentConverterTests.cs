/*
 * Covers turning shop or live ops items into rewards and booster types into goal states, with
 * input that is incomplete or unknown.
 */
using Halvark;
using Halvark.LiveOpsClient;

namespace Tiles.Tests;

public class ItemContentConverterTests
{
    /// <summary>
    /// A null count means that the reward has no content. The second entry of the chest has no
    /// quantity and still counts, while a missing or unreadable payload must not throw.
    /// </summary>
    [Theory]
    [InlineData("""{"item_type":"power_up_undo","quantity":3}""", null)]
    [InlineData("""{"item_type":"chest","quantity":1,"payload":{"content":[{"reward_type":"coins","quantity":7},{"reward_type":"chest"}]}}""", 2)]
    [InlineData("""{"item_type":"chest","quantity":1}""", null)]
    [InlineData("""{"item_type":"chest","quantity":1,"payload":"not JSON"}""", null)]
    public void Only_a_sound_chest_has_content(string json, int? contentCount)
    {
        var item = JSON.Deserialize<ItemContent>(json)!;

        var reward = ItemContentConverter.ToReward(item);

        Assert.Equal((item.ItemType, item.Quantity, contentCount), (reward.RewardType, (int)reward.Quantity, reward.Rewards?.Count));
    }

    [Fact]
    public void Boosters_are_known_by_their_reward_type()
    {
        Assert.Equal(LiveOpsEventGoalRewardedStates.BoosterDestruction, ItemContentConverter.ToLiveOpsEventGoalRewardedStates("booster_destruct"));
        // The longer name is not a known reward type and falls back to Coins.
        Assert.Equal(LiveOpsEventGoalRewardedStates.Coins, ItemContentConverter.ToLiveOpsEventGoalRewardedStates("booster_destruction"));
    }
}
