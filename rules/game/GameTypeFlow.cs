namespace Tiles;

/// <summary>The ways through which a player gets from level to level.</summary>
public static class GameTypeFlow
{
    public const string SagaSequential = "SagaSequential";
    public const string SagaRandom = "SagaRandom";
    public const string DcCurrentScrapbook = "DcCurrentScrapbook";
    public const string DcPastScrapbook = "DcPastScrapbook";
}
