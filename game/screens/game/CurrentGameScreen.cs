namespace Tiles;

/// <summary>Lets the power-ups reach the game screen, which puts itself here while it is open.</summary>
public sealed class CurrentGameScreen
{
    public IGameScreen? Screen { get; set; }
}
