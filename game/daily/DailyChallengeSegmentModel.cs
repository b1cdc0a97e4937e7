/*
 * Holds a segment's state for DailyChallengePictureModel; until set it is Locked, the zero value.
 */
namespace Tiles;

public sealed class DailyChallengeSegmentModel
{
    public DailyChallengeSegmentState State { get; set; }
}
