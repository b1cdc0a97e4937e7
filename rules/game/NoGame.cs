namespace Tiles;

/// <summary>For those who read and write levels while nobody plays.</summary>
public sealed class NoGame : IPlayedGame
{
    public IGame? Game => null;
    public Level? Level => null;
    public string? Flow => null;
}
