/*
 * Holds the two colours between which Lockable switches, white and dark grey by default.
 */
using Engine;

namespace Halvark.Corvel.Parlo.Maps.Lockables;

public sealed class LockData
{
    public Color DefaultColor { get; init; } = Color.White;

    public Color LockedColor { get; init; } = new(0.25f, 0.25f, 0.25f);
}
