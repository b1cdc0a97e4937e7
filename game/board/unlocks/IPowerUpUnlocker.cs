/*
 * Adds settings and a change event to the common unlocker.
 */
namespace Tiles;

public interface IPowerUpUnlocker : IAbilityUnlocker
{
    /// <summary>
    /// PowerUpUnlocker raises it with true on each Unlock, repeated ones included, and before it
    /// gives the free power-ups.
    /// </summary>
    event Action<bool>? UnlockedStateChanged;

    PowerUpUnlockerConfig UnlockerConfig { get; }
}
