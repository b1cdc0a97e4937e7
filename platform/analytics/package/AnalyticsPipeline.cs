/*
 * Registers handlers by category and runs every event through them. Handlers are added first, then
 * Init starts the sinks and closes the tables; only after that does SendEvent take events. One
 * event object passes through all stages, so a change made by one handler is seen by the next. Its
 * name is counted before the handlers run, and that count decides at the end whether it goes out
 * again as a milestone. Exceptions are logged and do not reach the sender.
 */
using Engine;

namespace Halvark;

/// <summary>
/// Hands each event to the handlers of its categories: preprocessors, decorators, sinks, postprocessors. Events whose
/// count reaches a milestone go to the sinks a second time, under the milestone's name.
/// </summary>
public sealed class AnalyticsPipeline : IAnalytics
{
    readonly HandlerTable<IAnalyticsPreprocessor> preprocessors = new();
    readonly HandlerTable<IAnalyticsDecorator> decorators = new();
    readonly HandlerTable<IAnalyticsSink> sinks = new();
    readonly HandlerTable<IAnalyticsPostprocessor> postprocessors = new();
    readonly MilestoneHelper milestones = new();
    bool isInitialized;

    /// <summary>
    /// Made at first use and not with the pipeline, since its constructor reads a file and
    /// SDK.Stats.
    /// </summary>
    public EventCounter EventCounter => field ??= new();

    /// <summary>With the handlers that all events need.</summary>
    public static AnalyticsPipeline WithDefaults()
    {
        var pipeline = new AnalyticsPipeline();
        pipeline.AddPreprocessors([new FirebaseOnlyPreprocessor()], EventCategories.Global);
        pipeline.AddDecorators([new GameRoundIdDecorator()], EventCategories.Global);
        pipeline.AddDecorators([new MemoryInfoDecorator()], EventCategories.MemoryInfo);
        // The Firebase tracker is the shared instance, which RevenueTracker also uses for ad
        // revenue.
        pipeline.AddSinks(
            [new HalvarkAnalyticsSink(), new AppsFlyerAnalyticsTracker(), FirebaseAnalyticsTracker.Shared, new AdjustAnalyticsTracker()], EventCategories.Global);
        return pipeline;
    }

    public void Init()
    {
        if (isInitialized) return;
        // A sink of several categories is started once. One that fails here is logged and still
        // gets events.
        foreach (var sink in sinks.All) Guard(sink.Initialize);
        isInitialized = true;
    }

    public void SendEvent(AnalyticsEvent e) => Guard(() =>
    {
        // The Guard around this body catches the exception, so the sender sees nothing and the
        // event is not counted.
        if (!isInitialized) throw new InvalidOperationException($"{e.Name} was sent before the pipeline started and is lost.");
        // An event object that is sent again would otherwise keep its earlier sinks.
        e.Sinks.Clear();
        e.Sinks.AddRange(sinks.For(e.Categories));
        EventCounter.IncrementCount(e.Name);

        // A preprocessor or decorator that throws ends the whole send, though the event is already
        // counted.
        foreach (var preprocessor in preprocessors.For(e.Categories)) preprocessor.ProcessEvent(e);
        foreach (var decorator in decorators.For(e.Categories)) decorator.DecorateEvent(e);
        // A plain "Ad_Impression" is skipped here, but its count, decorators and postprocessors
        // still run.
        if (!MilestoneHelper.AreAllThatIsSent(e.Name)) SendToSinks(e);
        foreach (var postprocessor in postprocessors.For(e.Categories)) postprocessor.ProcessEvent(e, this);

        if (milestones.Reached(e.Name, EventCounter) is not { } milestone) return;
        // The same object goes out again with its payload and remaining sinks. The new name is
        // neither counted nor shown to the other handlers.
        e.Name = milestone;
        SendToSinks(e);
    });

    public void AddPreprocessors(IReadOnlyList<IAnalyticsPreprocessor> handlers, params IReadOnlyList<string> categories) =>
        Add(preprocessors, handlers, categories);

    public void AddDecorators(IReadOnlyList<IAnalyticsDecorator> handlers, params IReadOnlyList<string> categories) =>
        Add(decorators, handlers, categories);

    public void AddSinks(IReadOnlyList<IAnalyticsSink> handlers, params IReadOnlyList<string> categories) =>
        Add(sinks, handlers, categories);

    public void AddPostprocessors(IReadOnlyList<IAnalyticsPostprocessor> handlers, params IReadOnlyList<string> categories) =>
        Add(postprocessors, handlers, categories);

    /// <summary>
    /// The tables are not changed after the start, so a sink cannot be added that Initialize was
    /// not called on.
    /// </summary>
    void Add<T>(HandlerTable<T> table, IReadOnlyList<T> handlers, IReadOnlyList<string> categories) where T : class
    {
        if (isInitialized) throw new InvalidOperationException("Handlers are added before the pipeline starts.");
        table.Add(handlers, categories);
    }

    /// <summary>A sink that fails does not keep the event from the next.</summary>
    static void SendToSinks(AnalyticsEvent e)
    {
        foreach (var sink in e.Sinks) Guard(() => sink.SendEvent(e));
    }

    static void Guard(Action act)
    {
        try
        {
            act();
        }
        catch (Exception e)
        {
            Log.Exception(e);
        }
    }
}
