/*
 * Holds one row of data and delegates for each power-up, so that shared code can treat Undo, Magic
 * Match and Shuffle alike. PowerUpsInstaller walks All and calls the Install of each row, and each
 * power-up class hands its own row to BasePowerUp. The delegates get the container, prices, sounds
 * or usage data as arguments and keep no state. Static fields are filled from top to bottom, so
 * the two lists must stand below the rows they name, or they would hold nulls.
 */
namespace Tiles;

/// <summary>The power-ups, in the order of their buttons. A new one needs a row here, an id in <see cref="PowerUpConstants"/>, its settings and its texts.</summary>
public static class PowerUpKinds
{
    /// <summary>
    /// Has a tutorial class of its own, while the other two rows share PowerUpTutorial. Help
    /// multiplies the uses by a configured weight: with a weight of 0.5, four undos give 2.
    /// </summary>
    public static readonly PowerUpKind Undo = new(PowerUpConstants.PowerUpUndo)
    {
        Name = "Undo",
        Install = container => container.Single<PowerUpUndo>().As<IPowerUp, IDisposable>(),
        InstallTutorial = container => container.Single<PowerUpTutorialUndo>(),
        TutorialScreenName = TileGameScreenNames.UndoTutorial,
        TutorialHint = "undo_tutorial/hint",
        RewardType = RewardTypes.PowerUpUndo,
        GoalRewardedState = LiveOpsEventGoalRewardedStates.PowerupUndo,
        Prices = prices => prices.PowerUpUndoPrices,
        Icon = Art.Undo,
        Sound = sounds => sounds.SoundUndo,
        HapticFeedbackPlacement = HapticFeedbackPlacements.Undo,
        KeyWasUsed = "was_used_undo",
        EventFirstTime = TileGameAnalyticsEvents.FirstPowerUpUndo,
        BalanceKey = "balance_undo",
        AddUsage = (usage, count) => usage.UndoUsage += count,
        Help = (weights, usage) => weights.PowerUpUndoWeight * usage.UndoUsage,
    };

    /// <summary>
    /// The strings for KeyWasUsed and BalanceKey are written out here and not derived from the id.
    /// Changing KeyWasUsed would make the game forget that the player has used the power-up.
    /// </summary>
    public static readonly PowerUpKind MagicMatch = new(PowerUpConstants.PowerUpMagicMatch)
    {
        Name = "Magic Match",
        Install = container => container.Single<PowerUpMagicMatch>().As<IPowerUp, IDisposable>(),
        InstallTutorial = container => container.Single<PowerUpTutorial>(),
        TutorialScreenName = TileGameScreenNames.MagicMatchTutorial,
        TutorialHint = "magic_match_tutorial/hint",
        RewardType = RewardTypes.PowerUpMagicMatch,
        GoalRewardedState = LiveOpsEventGoalRewardedStates.PowerupMagicMatch,
        Prices = prices => prices.PowerUpMagicMatchPrices,
        Icon = Art.MagicMatch,
        Sound = sounds => sounds.SoundSMagicMatch,
        HapticFeedbackPlacement = HapticFeedbackPlacements.MagicMatch,
        KeyWasUsed = "was_used_magic_match",
        EventFirstTime = TileGameAnalyticsEvents.FirstPowerUpMagicMatch,
        BalanceKey = "balance_mm",
        AddUsage = (usage, count) => usage.MagicMatchUsage += count,
        Help = (weights, usage) => weights.PowerUpMagicMatchWeight * usage.MagicMatchUsage,
    };

    /// <summary>
    /// AddUsage adds to the count that is already there: 2 uses and a call with 1 make 3.
    /// </summary>
    public static readonly PowerUpKind Shuffle = new(PowerUpConstants.PowerUpShuffle)
    {
        Name = "Shuffle",
        Install = container => container.Single<PowerUpShuffle>().As<IPowerUp, IDisposable>(),
        InstallTutorial = container => container.Single<PowerUpTutorial>(),
        TutorialScreenName = TileGameScreenNames.ShuffleTutorial,
        TutorialHint = "shuffle_tutorial/hint",
        RewardType = RewardTypes.PowerUpShuffle,
        GoalRewardedState = LiveOpsEventGoalRewardedStates.PowerupShuffle,
        Prices = prices => prices.PowerUpShufflePrices,
        Icon = Art.Shuffle,
        Sound = sounds => sounds.SoundShuffle,
        HapticFeedbackPlacement = HapticFeedbackPlacements.Shuffle,
        KeyWasUsed = "was_used_shuffle",
        EventFirstTime = TileGameAnalyticsEvents.FirstPowerUpShuffle,
        BalanceKey = "balance_shuffle",
        AddUsage = (usage, count) => usage.ShuffleUsage += count,
        Help = (weights, usage) => weights.PowerUpShuffleWeight * usage.ShuffleUsage,
    };

    /// <summary>
    /// PowerUpsInstaller registers the unlockers and power-ups from this list, and Find searches
    /// it. A row that is missing here is neither installed nor found.
    /// </summary>
    public static readonly IReadOnlyList<PowerUpKind> All = [Undo, MagicMatch, Shuffle];

    /// <summary>In the order in which they are explained when several open at once.</summary>
    public static readonly IReadOnlyList<PowerUpKind> Lessons = [Undo, Shuffle, MagicMatch];

    /// <summary>
    /// Ids must match exactly, upper and lower case included. An unknown id gives null, which the
    /// caller has to handle.
    /// </summary>
    public static PowerUpKind? Find(string? id) => All.FirstOrDefault(kind => kind.Id == id);
}
