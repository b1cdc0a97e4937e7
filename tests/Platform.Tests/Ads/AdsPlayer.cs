/*
 * Sets up a platform with adverts for a test and gives it the means to act as the ad network and
 * as the player. The constructor prepares preferences, settings, the analytics sink and the ad
 * manager, and starts the platform last, since the start reads them. A test then answers requests
 * with Load, shows adverts with Play, and reads the results from Events or Last, which share one
 * list filled by SendEvent.
 */
using Engine;
using Halvark.Ads;
using Newtonsoft.Json.Linq;

namespace Halvark.Tests;

/// <summary>A player of a game with adverts. The test says what the one provider does with each request.</summary>
sealed class AdsPlayer : IDisposable, IAnalyticsSink
{
    readonly List<AnalyticsEvent> events = [];

    public AdsPlayer(string config, TestHost? host = null, AdProvider? provider = null, bool isFirstStart = false, bool isTester = false)
    {
        Host = host ?? new TestHost(new() { ExpectsExceptions = true });
        // A fresh host has no earlier start, so a count is stored unless the test wants the
        // behaviour of a first start.
        if (!isFirstStart && SDK.Stats.AppStartCount == 0) Host.App.Preferences.Set("KVQ_Application_AppStartCount", 5);
        SDK.RemoteConfig.SetLocalOverrides($$"""{ "ad_remote_config": {{config}}, "debug": { "enabled": {{(isTester ? "true" : "false")}} } }""");
        var pipeline = new AnalyticsPipeline();
        pipeline.AddSinks([this], EventCategories.Global);
        SDK.SetModule<IAnalytics>(pipeline);
        Ads = new Manager(provider ?? Provider);
        SDK.Ads = Ads;
        Host.StartPlatform().Advance(0.1);
    }

    /// <summary>
    /// Parsed anew on each call, so a test may change the result without touching another test.
    /// </summary>
    public static JObject BuiltInConfig =>
        (JObject)JSON.DeserializeObject(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "content/RemoteConfig.json")))["ad_remote_config"]!;

    public TestHost Host { get; }

    public AdManager Ads { get; }

    public DummyAdProvider Provider { get; } = new() { TestAdDuration = TimeSpan.FromSeconds(5) };

    /// <summary>The names of all events since the last question, without what every one of them begins with.</summary>
    public string Events
    {
        get
        {
            var names = string.Join(' ', events.Where(e => e.Name.StartsWith("Ad_")).Select(e => e.Name["Ad_".Length..]));
            // This clears all events, also those not named here. Last finds only what was sent
            // afterwards and throws when there is nothing.
            events.Clear();
            return names;
        }
    }

    public static string Slots(string units) => $$"""{ "adslots": { "a": { "adunits": [{{units}}] } } }""";

    /// <summary>
    /// The extra text follows a finished property, so it has to begin with a comma.
    /// </summary>
    public static string Unit(string id, string more = "") => $$"""{ "adunit": { "mediation": "dummy", "android_adunit_id": "{{id}}" } {{more}} }""";

    public AnalyticsEvent Last(string name) => events.Last(e => e.Name == name);

    /// <summary>
    /// The cpm is the price of a thousand impressions: a cpm of 5 becomes a revenue of 0.005 for
    /// this one.
    /// </summary>
    public void Load(AdFormat format, string id, double cpm = 0, string network = "net") =>
        Provider.DebugLoad(format, id, new(id) { NetworkName = network, CreativeId = "creative", Revenue = cpm / 1000 });

    /// <summary>Asks for an interstitial, and plays it to its end when there is one.</summary>
    public bool Play(string placement = "p") => Play(Ads.ShowInterstitial(placement));

    public bool Play(AdShowResult show)
    {
        Host.Complete(show.Task);
        return show.WasShown;
    }

    public void Initialize() { }

    /// <summary>
    /// Keeps a copy with its own payload, so later changes to the sender's dictionary do not alter
    /// the record.
    /// </summary>
    public void SendEvent(AnalyticsEvent e) => events.Add(new() { Name = e.Name, Payload = new(e.Payload) });

    /// <summary>
    /// The host is disposed even when the test handed it in.
    /// </summary>
    public void Dispose() => Host.Dispose();

    sealed class Manager(AdProvider provider) : AdManager(new PlatformProxy())
    {
        protected override IEnumerable<AdProvider> CreateProviders() => [provider, new FakeAdProvider(), new HalvarkAdProvider()];
    }
}
