/*
 * Shows one event on the result screen and pays out what the game has earned. AddContent puts a
 * bar into the place and, beside it, either the picture of what was won or a line about what is
 * lost. GiveRewards, called after it, lets that picture fly to the bar, then pays the shown event
 * and after it the others. Whether the list of earning events is empty decides between the two
 * looks.
 */
using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>Fills the bar of one event with what the game has brought it, or tells what a lost game costs there. Other events are paid as well, without a show.</summary>
public sealed class ResultScreenEvent(
    LiveOpsEventFacade facade,
    IReadOnlyList<LiveOpsEventFacade> earning,
    GameCompletionResult result,
    LiveOpsEventProgressBarFactory progressBarFactory,
    LiveOpsEventPrefabProvider prefabProvider) : IResultScreenEvent
{
    /// <summary>From the middle of the place.</summary>
    const float BarY = 20;
    /// <summary>
    /// Higher than BarY, to leave room for the line about the loss below the bar.
    /// </summary>
    const float BarOverLossY = 44;
    const float LossY = -62;

    LiveOpsEventProgressBar? progressBar;
    LiveOpsEventResultScreenWonContent? won;

    public bool HasProgress => earning.Count > 0;

    public float Height => IsLosing ? 196 : 170;

    /// <summary>
    /// Anything earned goes first: an event with something at stake shows no loss as long as the
    /// list is not empty.
    /// </summary>
    bool IsLosing => !HasProgress && facade.AtStake > 0;

    public void AddContent(SceneObject place)
    {
        progressBar = progressBarFactory.CreateForPopup(facade, place, 480, new(0, IsLosing ? BarOverLossY : BarY));
        if (HasProgress)
        {
            won = Create(LiveOpsEventResultScreenWonContent.Template);
            won.Fill(facade);
            place.Add(won.Object);
        }
        else if (IsLosing)
        {
            var lost = Create(LiveOpsEventResultScreenLoseContent.Template);
            // After a final loss the text says what is lost, after one that can be revived what is
            // at stake.
            lost.Fill(facade, isFinal: result == GameCompletionResult.Loss);
            lost.Object.Box.Position = new(0, LossY);
            place.Add(lost.Object);
            progressBar.HidesTime = true;
        }
    }

    public async Task GiveRewards()
    {
        // Awaited, so that the bar starts to fill only once the picture has landed. It aims 240
        // left of the middle of the bar, here at (-240, 20).
        if (won != null && progressBar != null) await won.Fly(progressBar.Object.Box.Position + new Vector2(-240, 0));
        await facade.Rewards.GiveRewardsWhileUpdatingProgressBar(progressBar);
        // One after the other and without a bar to update. The shown event is in the list too and
        // is left out, since the line above has paid it.
        foreach (var other in earning.Where(other => other != facade)) await other.Rewards.GiveRewardsWhileUpdatingProgressBar(null);
    }

    /// <summary>
    /// The name of the class is the key by which an event can bring its own prefab, with the
    /// built-in template passed along. Renaming the class changes that key.
    /// </summary>
    T Create<T>(ITemplate<T> builtIn) where T : Component => prefabProvider.GetPrefab(facade, typeof(T).Name, builtIn).Create();
}
