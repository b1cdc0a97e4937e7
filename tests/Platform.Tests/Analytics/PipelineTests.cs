/*
 * Checks the AnalyticsPipeline: the order of its handlers, its behaviour when they fail, and its
 * milestone events. Handlers are added by category before Init, and after that SendEvent takes an
 * event through them. The Step handlers write to the shared list sent, whose order is then
 * compared.
 */
using Engine;

namespace Halvark.Tests;

public class PipelineTests
{
    /// <summary>
    /// xUnit creates the class anew for each test, so this starts empty.
    /// </summary>
    readonly List<string> sent = [];

    [Fact]
    public void An_event_meets_the_handlers_of_its_categories_in_their_order()
    {
        using var host = new TestHost();
        var pipeline = new AnalyticsPipeline();
        var step = new Step(sent);
        // Added in the reverse of the order in which they must run, so that the order of adding
        // cannot produce the expected result.
        pipeline.AddPostprocessors([step], "Ads");
        pipeline.AddDecorators([step], "Ads");
        pipeline.AddPreprocessors([step], "Global", "Ads");
        pipeline.AddSinks([step, new Step(sent)], "Global", "Ads");
        pipeline.Init();

        pipeline.SendEvent(new() { Name = "a", Categories = ["Ads", "Global"] });
        // The preprocessor stands under both of the event's categories and runs twice. Two sinks
        // of one type under two categories give one start and two sends, not four.
        Assert.Equal("start a:before a:before a:decorated a:sent a:sent a:after", string.Join(' ', sent));

        sent.Clear();
        pipeline.SendEvent(new() { Name = "b", Categories = ["Other"] });
        Assert.Empty(sent);
        // An event is counted even if no handler wants it.
        Assert.True(pipeline.EventCounter.TryGetEventCount("b", out _));
        Assert.Throws<InvalidOperationException>(() => pipeline.AddSinks([step], "Other"));
    }

    [Fact]
    public void What_fails_reaches_no_caller_and_stops_no_other_sink()
    {
        using var host = new TestHost(new() { ExpectsExceptions = true });
        var pipeline = new AnalyticsPipeline();
        pipeline.AddSinks([new Broken(), new Step(sent)], "Global");
        // Sent before Init, so it reaches no sink and is not counted.
        pipeline.SendEvent(new() { Name = "early", Categories = ["Global"] });
        pipeline.Init();

        pipeline.SendGameSuspendEvent();

        Assert.Equal("start Game_Suspend:sent", string.Join(' ', sent));
        Assert.False(pipeline.EventCounter.TryGetEventCount("early", out _));
        // One each for the early event, the sink's start and its sending.
        Assert.Equal(3, host.Texts(LogKind.Exception).Count());
    }

    [Theory]
    [InlineData("Ad_Impression_Rewarded", 4, "Ad_Impression_Rewarded Ad_Impression_Rewarded5 Ad_Impression_Rewarded")]
    [InlineData("Ad_Impression_Rewarded", 99, "Ad_Impression_Rewarded Ad_Impression_Rewarded100 Ad_Impression_Rewarded")]
    [InlineData("Ad_Impression", 8, "Ad_Impression10")]
    [InlineData("Level", 0, "Level Level_1 Level")]
    [InlineData("Level", 1, "Level Level Level_3")]
    public void Milestones_are_sent_as_events_of_their_own(string name, int before, string expected)
    {
        using var host = new TestHost();
        SDK.RemoteConfig.SetLocalOverrides("""{"analytics_milestones": {"Level": [1, 3]}}""");
        var pipeline = new AnalyticsPipeline();
        pipeline.AddSinks([new Step(sent)], "Global");
        pipeline.Init();
        sent.Clear();
        pipeline.EventCounter.SetEventCount(name, before);

        for (var i = 0; i < 2; i++) pipeline.SendEvent(new() { Name = name, Categories = ["Global"] });

        Assert.Equal(expected, string.Join(' ', sent).Replace(":sent", ""));
    }

    sealed class Step(List<string> log) : IAnalyticsPreprocessor, IAnalyticsDecorator, IAnalyticsSink, IAnalyticsPostprocessor
    {
        public void Initialize() => log.Add("start");

        public void DecorateEvent(AnalyticsEvent e) => log.Add(e.Name + ":decorated");

        public void SendEvent(AnalyticsEvent e) => log.Add(e.Name + ":sent");

        /// <summary>
        /// Explicit, so that the two ProcessEvent methods log apart as before and after.
        /// </summary>
        void IAnalyticsPreprocessor.ProcessEvent(AnalyticsEvent e) => log.Add(e.Name + ":before");

        void IAnalyticsPostprocessor.ProcessEvent(AnalyticsEvent e, IAnalytics analytics) => log.Add(e.Name + ":after");
    }

    sealed class Broken : IAnalyticsSink
    {
        public void Initialize() => throw new InvalidOperationException("no start");

        public void SendEvent(AnalyticsEvent e) => throw new InvalidOperationException("no way");
    }
}
