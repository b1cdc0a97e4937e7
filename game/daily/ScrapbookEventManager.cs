/*
 * Starts the base class's event handling when the container initializes it, and reports to
 * analytics when a scrapbook becomes active or inactive.
 */
using Engine;
using Halvark;
using Halvark.ProgressionEvents;

namespace Tiles;

/// <summary>The scrapbooks that the server has sent to this device.</summary>
public sealed class ScrapbookEventManager(AssetBundleManager bundleManager)
    : ProgressionEventManager<ScrapbookEventConfig, ScrapbookEventLevelConfig, ScrapbookEvent>(bundleManager), IInitializable
{
    public void Initialize() => Init();

    /// <summary>
    /// The spelling is that of the base member, which an override must match.
    /// </summary>
    protected override void EvenBecameActive(int eventId) => TileGameAnalytics.LogDailyChallengeStarted(eventId);

    protected override void EventBecameInactive(int eventId) => TileGameAnalytics.LogDailyChallengeEnded(eventId);
}
