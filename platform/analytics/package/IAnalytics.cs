namespace Halvark;

/// <summary>
/// The pipeline through which ads, telemetry and notices send their events. Those that are known by name have a method
/// of their own in <see cref="TypedEvents"/>.
/// </summary>
public interface IAnalytics
{
    /// <summary>How often each event was sent, over the life of the installation.</summary>
    EventCounter EventCounter { get; }

    /// <summary>From now on events are taken, and no more handlers.</summary>
    void Init();

    /// <summary>Never throws.</summary>
    void SendEvent(AnalyticsEvent e);

    void AddPreprocessors(IReadOnlyList<IAnalyticsPreprocessor> preprocessors, params IReadOnlyList<string> categories);

    void AddDecorators(IReadOnlyList<IAnalyticsDecorator> decorators, params IReadOnlyList<string> categories);

    void AddSinks(IReadOnlyList<IAnalyticsSink> sinks, params IReadOnlyList<string> categories);

    void AddPostprocessors(IReadOnlyList<IAnalyticsPostprocessor> postprocessors, params IReadOnlyList<string> categories);
}
