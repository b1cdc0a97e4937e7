using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>From where the backpack comes, and what follows it.</summary>
public sealed class RewardScreenAnimationParams
{
    /// <summary>Which shows the place that the position means.</summary>
    public required Camera ReferenceCamera { get; init; }

    /// <summary>In pixels of the screen.</summary>
    public Vector2 BackpackStartScreenPosition { get; init; }

    /// <summary>The show for the end of a chapter comes next.</summary>
    public bool ShouldShowChapterCompleteFlow { get; init; }

    /// <summary>It comes out of a picture of a daily challenge.</summary>
    public bool IsFromDcPhoto { get; init; }

    /// <summary>It comes from the progress bar of an event.</summary>
    public bool IsFromGtBar { get; init; }
}
