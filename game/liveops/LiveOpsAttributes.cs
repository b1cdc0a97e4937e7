/*
 * Names the attributes that LiveOpsManager sends through LiveOps.SetAttribute: progress, plays,
 * language, experiments and coins.
 */
namespace Tiles;

/// <summary>What the live-ops server knows of a player.</summary>
public static class LiveOpsAttributes
{
    public const string Level = "saga_current_level";
    public const string Chapter = "saga_current_chapter";
    public const string LifetimeGamesClassic = "lifetime_games_classic";
    public const string LifetimeGamesGoals = "lifetime_games_goals";
    public const string LifetimeGameMatch4 = "lifetime_games_match4";
    public const string LifetimeGameTeleporting = "lifetime_games_teleporting";
    public const string LifetimeGameDailyChallenge = "lifetime_games_dc";
    public const string Language = "language";
    /// <summary>
    /// Takes the test ids from the remote settings, whereas ClientVariant takes the name of the
    /// variant that ClientExperimentVariantSelector holds.
    /// </summary>
    public const string GsExperimentVariant = "gs_experiment_variant";
    public const string ClientVariant = "client_variant";
    public const string CurrentBalance = "current_balance";
}
