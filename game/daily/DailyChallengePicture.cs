using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>The cell of a picture on the page of its scrapbook.</summary>
public sealed class DailyChallengePicture : ListViewCell<DailyChallengePictureModel>
{
    /// <summary>Holds what the picture pays.</summary>
    public required SceneObject BackpackReward { get; init; }

    public void SetBackpackVisible(bool isVisible) => BackpackReward.Active = isVisible;

    /// <summary>Ends when the segment's reward has reached the backpack.</summary>
    public Task TriggerSegmentRewardEffect(int segmentIndex) => Task.CompletedTask;
}
