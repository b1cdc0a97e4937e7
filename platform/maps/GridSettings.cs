using System.ComponentModel;
using System.Numerics;

namespace Halvark.Corvel.Parlo.Maps;

/// <summary>How the maps of a project are drawn and seen.</summary>
public sealed class GridSettings
{
    public const string Path = "Maps/Settings/Project/GridSettings.asset";

    public enum PathfindingAlgorithms
    {
        [Description("Theta*")] ThetaStar = 0,
        [Description("A*")] AStar = 1,
    }

    public string Name { get; init; } = nameof(GridSettings);

    /// <summary>Of the art.</summary>
    public int TilePixelHeight { get; init; } = 100;

    /// <summary>In degrees.</summary>
    public Vector3 CameraEulerAngles { get; init; } = new(30, 45, 0);

    /// <summary>Above the point that the camera looks at.</summary>
    public float CameraHeight { get; init; } = 50;

    public float NearClipPlane { get; init; }

    public float FarClipPlane { get; init; } = 200;

    /// <summary>The least height of the view that the player may choose, as a part of its base height.</summary>
    public float MaxZoom { get; init => field = Math.Clamp(value, 0.01f, 1); } = 0.1f;

    /// <summary>The greatest one.</summary>
    public float MinZoom { get; init => field = Math.Clamp(value, 1, 20); } = 5;

    /// <summary>The screen for which the art was drawn.</summary>
    public int BaseScreenHeight { get; init; } = 1080;

    public PathfindingAlgorithms PathfindingAlgorithm { get; init; } = PathfindingAlgorithms.ThetaStar;
}
