using Engine;

namespace Halvark;

/// <summary>Passes events on to Adjust, whose manager picks those that it knows.</summary>
sealed class AdjustAnalyticsTracker : IAnalyticsTracker, IAnalyticsSink
{
    public void Init() => SDK.Adjust.Init().Forget();

    public void LogEvent(Event e) => SDK.Adjust.SendEvent(e.Name, e.ToFields());

    public void SendEvent(AnalyticsEvent e) => LogEvent(e.ToEvent());
}
