/*
 * Does nothing, for level types whose rules need no events.
 */
namespace Tiles;

public sealed class LevelTypeGameRuleSetEmpty : ILevelTypeGameRuleSet
{
    public void RegisterRuleSet(IGame game) { }

    public void UnregisterRuleSet() { }
}
