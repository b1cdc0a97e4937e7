/*
 * Holds two points, which Corner extends into endless lines to cross them.
 */
using System.Numerics;

namespace Halvark.Corvel.Parlo.Maps.Pathfinding;

public readonly record struct Line(Vector3 Start, Vector3 End);
