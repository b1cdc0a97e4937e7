namespace Halvark.Ads;

/// <summary>Passes on what goes through the analytics pipeline.</summary>
sealed class AnalyticsProcessor(AnalyticsEventHandler handler) : IAnalyticsPostprocessor
{
    public void ProcessEvent(AnalyticsEvent e, IAnalytics analytics) =>
        handler(e.Name, e.Data.GetValueOrDefault("argument_type") as string, e.Data.GetValueOrDefault("argument_value") as string, e.Payload);
}
