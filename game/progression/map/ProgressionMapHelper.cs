using System.Numerics;

namespace Tiles;

/// <summary>Finds the place of a level: its segment, and how far along the segment's path it lies.</summary>
public sealed class ProgressionMapHelper(ProgressionMapSettings settings)
{
    public float GetHalfOffset() => settings.UseHalfOffset ? 0.5f / MathF.Round(settings.LevelsPerSegment) : 0;

    public int GetGlobalSegmentIndex(int level) => Math.Max(0, (int)Math.Floor(Steps(level)));

    /// <summary>0 to 1.</summary>
    public float GetNormalisedOffset(int level)
    {
        var steps = Steps(level);
        return Math.Clamp((float)(steps - Math.Floor(steps)), 0, 1);
    }

    public Vector3 GetLevelLocalPosition(int level) => settings.MainPath.Interpolate(GetNormalisedOffset(level));

    double Steps(int level) => GetHalfOffset() + (level - 1) / (double)settings.LevelsPerSegment;
}
