namespace Tiles;

/// <summary>The rules of one level type.</summary>
public sealed record LevelTypeConfig(string LevelType)
{
    /// <summary>Asked in this order after each tile that enters the hand.</summary>
    public required IReadOnlyList<ITileMatcher> TileMatchers { get; init; }

    /// <summary>One of them is enough.</summary>
    public required IReadOnlyList<IVictoryCondition> VictoryConditions { get; init; }

    public ILevelTypeInputBlocker InputBlocker { get; init; } = new ClassicLevelTypeInputBlocker();
    public ILevelTypeGameRuleSet LevelTypeGameRuleSet { get; init; } = new LevelTypeGameRuleSetEmpty();
    public ILevelCustomDataConverter LevelCustomDataConverter { get; init; } = new LevelCustomDataConverterDefault();
}
