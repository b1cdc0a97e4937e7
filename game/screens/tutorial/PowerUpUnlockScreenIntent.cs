/*
 * Carries one power-up type as text, empty unless set at creation.
 */
namespace Tiles;

public sealed class PowerUpUnlockScreenIntent
{
    public string PowerUpType { get; init; } = "";
}
