using Engine;
using Halvark;
using Tiles.ChapterManagement;

namespace Tiles;

/// <summary>All in which the power-ups differ, apart from what they do. The name of each stands under "Items/" and its id.</summary>
public sealed record PowerUpKind(string Id)
{
    /// <summary>For testers.</summary>
    public required string Name { get; init; }

    /// <summary>Adds its <see cref="IPowerUp"/>.</summary>
    public required Action<Container> Install { get; init; }

    /// <summary>Adds what explains it when it unlocks.</summary>
    public required Func<Container, Binding> InstallTutorial { get; init; }

    public required string TutorialScreenName { get; init; }

    public required string TutorialHint { get; init; }

    /// <summary>As the server calls it.</summary>
    public required string RewardType { get; init; }

    public required LiveOpsEventGoalRewardedStates GoalRewardedState { get; init; }

    public required Func<PricesConfig, IReadOnlyDictionary<string, int>> Prices { get; init; }

    public required Sprite Icon { get; init; }

    public required Func<SoundsContainer, SoundEffectPlayer> Sound { get; init; }

    public required string HapticFeedbackPlacement { get; init; }

    /// <summary>Remembers that the player has used it.</summary>
    public required string KeyWasUsed { get; init; }

    /// <summary>The event that is logged when the player uses it for the first time ever.</summary>
    public required string EventFirstTime { get; init; }

    public required string BalanceKey { get; init; }

    public required Action<LevelUsageData, int> AddUsage { get; init; }

    /// <summary>How much help its uses were, for the difficulty of the next level.</summary>
    public required Func<DdaBasedOnUsageConfig, LevelUsageData, float> Help { get; init; }
}
