/*
 * Listens to the game process from its constructor on, registers the matching rule set when a game
 * is generated and removes it when the game stops.
 */
namespace Tiles;

/// <summary>Attaches the rules of its level type to each game while it runs.</summary>
public sealed class LevelTypeGameRules
{
    readonly LevelTypeConfigs levelTypeConfigs;
    ILevelTypeGameRuleSet? currentRuleSet;

    public LevelTypeGameRules(LevelTypeConfigs levelTypeConfigs, IGameProcess gameProcess)
    {
        this.levelTypeConfigs = levelTypeConfigs;
        gameProcess.GameGenerated += OnGameGenerated;
        gameProcess.GameStopped += OnGameStopped;
    }

    void OnGameGenerated(IGame game)
    {
        // Stays null for an unknown type, and the game then runs without extra rules.
        currentRuleSet = levelTypeConfigs.Find(game.LevelType)?.LevelTypeGameRuleSet;
        currentRuleSet?.RegisterRuleSet(game);
    }

    void OnGameStopped(IGame game)
    {
        currentRuleSet?.UnregisterRuleSet();
        currentRuleSet = null;
    }
}
