using Engine;

namespace Halvark;

/// <summary>Brings the events of the pipeline to the maker's server.</summary>
sealed class HalvarkAnalyticsSink : IAnalyticsSink
{
    readonly EventUpload upload = new("new_kvq_analytics_binary_queue", formatVersion: 1, delay: 2000, startupDelay: 15000, reportsItself: false);

    public void Initialize() => upload.Start().Forget();

    public void SendEvent(AnalyticsEvent e) => upload.Add(e.ToEvent());
}
