namespace Tiles;

/// <summary>Rules that follow the events of a running game.</summary>
public interface ILevelTypeGameRuleSet
{
    void RegisterRuleSet(IGame game);
    void UnregisterRuleSet();
}
