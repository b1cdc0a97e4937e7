using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>The part of the map that a chapter covers.</summary>
public sealed class ThemeBackgroundModel(Theme theme, Bounds bounds)
{
    public Theme Theme => theme;

    public ThemeAsset ThemeAsset => theme.ThemeAsset;

    public Bounds Bounds => bounds;

    public Vector3 Position => bounds.Center;

    public Vector2 SizeDelta => new(2 * bounds.Extents.X, 2 * bounds.Extents.Y);

    public float MarginTop { get; set; }

    public float MarginBottom { get; set; }

    /// <summary>The chapters beside it, whose colours it takes on towards its ends.</summary>
    public ThemeBackgroundModel? Above { get; set; }

    public ThemeBackgroundModel? Below { get; set; }

    /// <summary>The landmarks that the chapter's segments have still to show.</summary>
    public List<int> AvailableIndexes { get; } = [];
}
