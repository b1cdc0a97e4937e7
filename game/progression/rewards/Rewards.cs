namespace Tiles;

/// <summary>Gives the rewards that levels of the map have earned.</summary>
public sealed class Rewards(RewardsModel model)
{
    public RewardsModel Model => model;

    /// <summary>Nothing earns any yet.</summary>
    public Task GiveRewards(int level, bool showRewardsScreen, string screenName) => Task.CompletedTask;
}
