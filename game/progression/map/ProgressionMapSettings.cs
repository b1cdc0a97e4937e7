using System.Numerics;
using Halvark.TechArt;

namespace Tiles;

/// <summary>The measures of the map, in canvas units.</summary>
public sealed record ProgressionMapSettings
{
    public float LevelsPerSegment { get; init; } = 10;

    /// <summary>Moves each level by half a step, so that none lies on the edge of a segment.</summary>
    public bool UseHalfOffset { get; init; } = true;

    public Vector2 SegmentSize { get; init; } = new(1080, 1920);

    /// <summary>The height in which one place becomes the next.</summary>
    public float BlendingAreaSize { get; init; } = 400;

    public float ExpandMarginTop { get; init; }

    public float ExpandMarginBottom { get; init; }

    /// <summary>Seconds before the map moves on.</summary>
    public float LevelUnlockingAnimationDelay { get; init; } = 0.2f;

    /// <summary>The way of the levels through one segment, around the segment's middle.</summary>
    public required BezierPath MainPath { get; init; }

    public required MapCameraController MapCameraController { get; init; }
}
