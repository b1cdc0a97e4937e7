/*
 * Sends advert events through any IAnalytics with the same three categories, and with an empty
 * payload where none is given.
 */
namespace Halvark.Ads;

static class AnalyticsExtensions
{
    static readonly IReadOnlyList<string> Categories = [EventCategories.Global, EventCategories.Ads, EventCategories.MemoryInfo];

    public static void SendAdEvent(this IAnalytics analytics, string name, Dictionary<string, object?>? payload = null) =>
        analytics.SendEvent(new() { Name = name, Payload = payload ?? [], Categories = Categories });
}
