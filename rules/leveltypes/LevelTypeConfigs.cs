/*
 * Lists for each level type how tiles match, what wins and which extra rules run. LevelConverter
 * finds its custom data converter here, and LevelTypeGameRules the rule set to attach to a game.
 * What an entry leaves out comes from the defaults in LevelTypeConfig.
 */
namespace Tiles;

/// <summary>The rules of all level types.</summary>
public sealed class LevelTypeConfigs(
    GameEvents gameEvents,
    AppEvents appEvents,
    IPlayedGame playedGame,
    TeleportingTilesMechanics teleportingTilesMechanics)
{
    /// <summary>
    /// Built once, so each Find for a type returns the same config with the same rule set, which
    /// keeps its current game and has to be unregistered before it serves the next.
    /// </summary>
    public IReadOnlyList<LevelTypeConfig> All { get; } =
    [
        new(LevelType.Classic)
        {
            // Sets of three are enough here. Match4 and Goals can end before the board is empty,
            // so they add a second victory condition.
            TileMatchers = [new TileMatcherClassicTiles()],
            VictoryConditions = [new VictoryConditionAllTilesMatched()],
        },
        new(LevelType.Match4)
        {
            TileMatchers = [new TileMatcherClassicTiles(), new TileMatcherMatch4()],
            VictoryConditions = [new VictoryConditionAllTilesMatched(), new VictoryConditionMatch4Matched()],
            InputBlocker = new Match4LevelTypeInputBlocker(),
        },
        new(LevelType.Goals)
        {
            TileMatchers = [new TileMatcherClassicTiles()],
            VictoryConditions = [new VictoryConditionAllTilesMatched(), new VictoryConditionAllGoalsComplete()],
            LevelTypeGameRuleSet = new LevelTypeGameRuleSetGoals(gameEvents, appEvents),
        },
        new(LevelType.TeleportingTiles)
        {
            TileMatchers = [new TileMatcherClassicTiles()],
            VictoryConditions = [new VictoryConditionAllTilesMatched()],
            LevelTypeGameRuleSet = new LevelTypeGameRuleSetTeleporting(gameEvents, appEvents, playedGame, teleportingTilesMechanics),
            LevelCustomDataConverter = new LevelCustomDataConverterTeleportingTiles(),
        },
    ];

    /// <summary>Null for a type that the game does not know.</summary>
    public LevelTypeConfig? Find(string levelType) => All.FirstOrDefault(config => config.LevelType == levelType);
}
