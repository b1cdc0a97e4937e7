namespace Halvark;

/// <summary>Adds what all events of a category carry.</summary>
public interface IAnalyticsDecorator
{
    void DecorateEvent(AnalyticsEvent e);
}
