using Engine;

namespace Tiles;

/// <summary>A picture of a scrapbook as its page shows it.</summary>
public sealed class DailyChallengePictureModel
{
    public bool HasRewards { get; set; }

    /// <summary>Each segment pays, so the paid ones are counted.</summary>
    public bool ShouldShowCounter { get; set; }

    public bool IsCompleted { get; set; }

    /// <summary>Null until the scrapbook's bundle is here.</summary>
    public Sprite? Sprite { get; set; }

    public bool ShouldGlare { get; set; }

    public DailyChallengeSegmentModel[] Segments { get; set; } = [];

    public int CompletedSegments { get; set; }
}
