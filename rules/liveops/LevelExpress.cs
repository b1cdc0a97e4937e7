namespace Tiles;

/// <summary>The level-express event as one game takes part in it.</summary>
public sealed class LevelExpress(LevelExpressConfig config)
{
    public LevelExpressConfig Config { get; } = config;
}
