namespace Tiles;

/// <summary>What the power-ups need of the screen around the board.</summary>
public interface IGameScreen
{
    /// <summary>Lets the price fly to the button of the power-up.</summary>
    Task AnimateCoinsToPowerups(PowerUpTypes powerUpType);
}
