namespace Tiles;

/// <summary>What belongs to a game flow.</summary>
/// <param name="LevelNumberProvider">Null for a flow without a next level.</param>
public sealed record GameTypeFlowHelper(string GameTypeFlow, IFlowAdPlacements AdPlacements, ILevelNumberProvider? LevelNumberProvider);
