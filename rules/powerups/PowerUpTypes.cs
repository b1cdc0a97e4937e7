/*
 * Numbers the three power-ups explicitly, so reordering the members keeps their values.
 */
namespace Tiles;

public enum PowerUpTypes
{
    Undo = 0,
    MagicMatch = 1,
    Shuffle = 2,
}
