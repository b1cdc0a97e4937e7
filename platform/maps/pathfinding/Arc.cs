using System.Numerics;

namespace Halvark.Corvel.Parlo.Maps.Pathfinding;

/// <summary>From and to lead from the centre to the ends.</summary>
public readonly record struct Arc(Vector3 Center, Vector3 From, Vector3 To)
{
    public float Radius => From.Length();
}
