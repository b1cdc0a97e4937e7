/*
 * Puts a pip on a button's body and shows it while the current segment is Unlockable or Playable.
 * The state is read when the component starts and again when one of the two daily challenge
 * messages is pushed; between those moments the pip keeps its last value.
 */
using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>Marks a button while a piece of the scrapbook can be played today.</summary>
sealed class DcAvailabilityRedPipIndicator : Component
{
    readonly SceneObject pip = Pieces.Picture(Art.Pip, 54).At(Anchors.TopRight, 10, 10);
    [Service] readonly IDailyChallengeModel dailyChallengeModel = null!;
    [Service] readonly INavigation navigation = null!;

    public DcAvailabilityRedPipIndicator(SceneObject button)
    {
        pip.Active = false;
        button.Get<ButtonLook>()!.Body.Add(pip);
        button.Add(this);
    }

    protected override void OnStarted()
    {
        UpdateIndicator();
        navigation.ScreenPushed += OnScreenPushed;
    }

    protected override void OnDestroyed() => navigation.ScreenPushed -= OnScreenPushed;

    /// <summary>These come when there is something new to play.</summary>
    void OnScreenPushed(UIScreenWithoutIntent screen)
    {
        if (screen is DailyChallengeReminderScreen or NewDailyChallengeMessageScreen) UpdateIndicator();
    }

    /// <summary>
    /// UpdateCurrentScrapbook runs first, and its status guards the access to CurrentScrapbook
    /// behind it. Both states belong to one "is" pattern.
    /// </summary>
    void UpdateIndicator() => pip.Active = dailyChallengeModel.UpdateCurrentScrapbook() == DailyChallengeStatus.HasCurrentScrapbook
        && dailyChallengeModel.CurrentScrapbook!.GetCurrentSegmentState() is DailyChallengeSegmentState.Unlockable or DailyChallengeSegmentState.Playable;
}
