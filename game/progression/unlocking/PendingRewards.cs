using Engine;

namespace Tiles;

static class PendingRewards
{
    /// <summary>Gives all rewards of the levels up to this one, level by level.</summary>
    public static async Task GiveRewardsTillLevel(this Rewards rewards, int maxLevel)
    {
        var pending = rewards.Model.PendingRewards;
        while (pending is [{ Level: var level } first, ..] && level <= maxLevel)
        {
            await rewards.GiveRewards(level, showRewardsScreen: true, TileGameAnalytics.MapName).OrGoOn();

            // What cannot be given now stays for the next time.
            if (pending is [var next, ..] && next == first) return;
        }
    }
}
