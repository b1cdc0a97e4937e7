namespace Tiles;

/// <summary>What was chosen before a game started.</summary>
public sealed class GameStartData
{
    public BoostersStartData BoostersStartData { get; init; } = new();
}
