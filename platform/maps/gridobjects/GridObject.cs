/*
 * Gives a scene object a place and size on the grid. The place is not stored: it is read from the
 * world position and rounded each time, so moving the scene object moves it on the grid too. Size
 * and corner heights are stored here, and their setters raise values that are too low.
 */
using Engine;
using Halvark.Corvel.Parlo.Maps.Data;
using Halvark.Corvel.Parlo.Maps.Data.Utilities;
using Halvark.Corvel.Parlo.Maps.Utilities;

namespace Halvark.Corvel.Parlo.Maps.GridObjects;

/// <summary>Stands on the grid where its scene object stands in the world.</summary>
public abstract class GridObject : Component, IGrid3D
{
    public const int MinimumSize = 1;

    /// <summary>Where it was on the screen when it was last sorted.</summary>
    public OrthogonalBounds OrthogonalBounds { get; internal set; }

    public int X
    {
        get => MapUtilities.Round(Object.WorldPosition.X);
        set => Object.WorldPosition = Object.WorldPosition with { X = value };
    }

    public int Y
    {
        // The grid's Y is the world's z; the world's y is the floor.
        get => MapUtilities.Round(Object.WorldPosition.Z);
        set => Object.WorldPosition = Object.WorldPosition with { Z = value };
    }

    public float Floor
    {
        get => MapUtilities.RoundFloor(Object.WorldPosition.Y);
        // The height is written as given; only reading rounds it.
        set => Object.WorldPosition = Object.WorldPosition with { Y = value };
    }

    /// <summary>
    /// A width of 0 or -3 becomes 1, so the rectangle is never empty.
    /// </summary>
    public int Width { get; set => field = Math.Max(value, MinimumSize); } = MinimumSize;

    public int Depth { get; set => field = Math.Max(value, MinimumSize); } = MinimumSize;

    public float LeftBack { get; set => field = MathF.Max(value, 0); }

    public float LeftFront { get; set => field = MathF.Max(value, 0); }

    public float RightFront { get; set => field = MathF.Max(value, 0); }

    public float RightBack { get; set => field = MathF.Max(value, 0); }

    public IEnumerator<GridPosition> GetEnumerator() => new Grid2DEnumerator<GridObject>(this);

    /// <summary>Called once, when the map takes it in.</summary>
    public void Initialize() => Initialized();

    /// <summary>
    /// Does nothing unless overridden; MapLayer uses it to initialize its contents.
    /// </summary>
    protected virtual void Initialized() { }
}
