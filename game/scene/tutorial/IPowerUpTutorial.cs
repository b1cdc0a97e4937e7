namespace Tiles;

/// <summary>Hands a power-up over and has the player use it once.</summary>
public interface IPowerUpTutorial
{
    string PowerUpType { get; }

    Task ShowTutorial();
}
