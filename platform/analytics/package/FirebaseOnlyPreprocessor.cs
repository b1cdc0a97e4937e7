/*
 * Leaves only the Firebase tracker among the sinks of events marked FirebaseOnly.
 */
namespace Halvark;

sealed class FirebaseOnlyPreprocessor : IAnalyticsPreprocessor
{
    public void ProcessEvent(AnalyticsEvent e)
    {
        if (e.Categories.Contains(EventCategories.FirebaseOnly)) e.Sinks.RemoveAll(sink => sink is not FirebaseAnalyticsTracker);
    }
}
