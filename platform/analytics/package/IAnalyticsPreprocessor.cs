namespace Halvark;

/// <summary>Sees an event first and may decide where it goes.</summary>
public interface IAnalyticsPreprocessor
{
    void ProcessEvent(AnalyticsEvent e);
}
