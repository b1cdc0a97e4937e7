using Halvark;

namespace Tiles;

/// <summary>A reward that was earned and is still to be given.</summary>
public interface IPendingReward
{
    Reward Reward { get; }

    /// <summary>The flow of the game it was earned in.</summary>
    string? GameTypeFlow { get; }

    /// <summary>Rewards of one level are shown together.</summary>
    int Level { get; }
}
