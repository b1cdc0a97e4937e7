/*
 * Builds and runs the testers' list of adverts and switches. Show turns away anyone whose app info
 * is not in debug mode, then creates the screen, lets it make its rows and adds both to the
 * lasting scene. While rows are built they leave closures in a shared list of refreshers, and once
 * the screen is enabled a loop runs these at a fixed interval until the object is gone. Clicks act
 * directly on the ad manager, the fake provider or the interstitial rules.
 */
using System.Globalization;
using System.Numerics;
using Engine;
using Halvark.Logging;

namespace Halvark.Ads;

/// <summary>Shows testers which adverts are loaded, plays them on demand, and switches what stands in their way.</summary>
sealed class DebugScreen : Component
{
    const double RefreshSeconds = 0.8;
    const int ButtonsForEachFormat = 3;

    /// <summary>With all its rows the list just fits on the screen.</summary>
    const float ButtonHeight = 56, AdUnitHeight = 116;

    readonly List<Action> refreshers = [];
    /// <summary>
    /// No refresher writes this label, so a message stays until the next action replaces it.
    /// </summary>
    readonly Label info = new();
    AdManager adManager = null!;
    string? advertisingId;
    float time;

    /// <summary>Only for players who test the game.</summary>
    public static void Show(AdManager adManager)
    {
        if (!adManager.Proxy.AppInfo.DebugMode)
        {
            LoggerFactory.Default.GetLogger(LoggingConstants.SdkTag, "Ads").Error?.Log("Failed to show debug screen. Not an internal test user.");
            return;
        }

        // The manager must be set before Rows runs, which reads it to choose the rows. The spread
        // below runs that iterator to its end, so the refreshers are registered before the screen
        // joins the scene.
        var screen = new DebugScreen { adManager = adManager };
        var list = new SceneObject("List")
        {
            Box = { Anchors = Anchors.Fill },
            Components = [new Image { Color = AdPieces.Ground, FillsWindow = true }, new Column { SizesChildren = true, Gap = new Vector2(8), Padding = new(40) }],
            Children = [.. screen.Rows()],
        };

        // Below the adverts that it plays.
        App.Current.Scenes.Lasting.Root.Add(AdPieces.Canvas("HalvarkAdsDebugScreen", above: -1, screen, list));
    }

    protected override void OnEnabled()
    {
        App.Current.Input.Pressed += OnPressed;
        ReadAdvertisingId().Forget();
        // Runs up to its first wait at once, so the labels get their texts now and not 0.8 seconds
        // later.
        Refresh().Forget();
    }

    protected override void OnDisabled() => App.Current.Input.Pressed -= OnPressed;

    protected override void OnFrame(float delta) => time += delta;

    /// <summary>The back key reaches nothing below the list.</summary>
    void OnPressed(Key key)
    {
        // Take comes before the check for a running advert, so it is called even while one plays;
        // the screen then stays open.
        if (key == Key.Escape && App.Current.Input.Take(key) && !adManager.IsShowingAd) Object.Destroy();
    }

    IEnumerable<SceneObject> Rows()
    {
        yield return Line(() => $"Version: {PackageVersion.Version}   Build: Android ({BuildNumber.GetBuildNumber()})");
        yield return Line(() => $"Primary mediation: {adManager.PrimaryProvider?.Name}");
        yield return Line(() => $"{App.Current.Clock.LocalNow.ToString("HH:mm:ss", CultureInfo.InvariantCulture)}   open for {Seconds(time)} s");
        yield return Line(() => $"IDFA Status: {adManager.Proxy.IDFA.Status()}");
        yield return Button(() => $"IDFA: {advertisingId}", () => UseAdvertisingId().Forget());
        yield return AdPieces.Line(info);

        yield return Switch("All rules pass", () => InterstitialRules.BypassEnabled, on => InterstitialRules.BypassEnabled = on);
        yield return Switch("Mediation logs", () => adManager.DebugLogsEnabled, on => adManager.DebugLogsEnabled = on);
        if (adManager.Find<MetaAdProvider>() is { } meta) yield return Switch("Test mode of Meta", () => meta.TestMode, on => meta.TestMode = on);
        if (adManager.Fakes is { } fakes)
        {
            yield return Switch("Fake ads", () => fakes.IsEnabled, on => fakes.IsEnabled = on);
            yield return Switch("Fake ads load by themselves", () => fakes.AutoLoad, on => fakes.AutoLoad = on);
        }

        yield return Button(() => adManager.IsBannerWanted ? "Hide Banner" : "Show Banner", ToggleBanner);
        yield return Button(() => "Mediation debugger", adManager.ShowMediationDebugger);
        foreach (var row in RowsOf(AdFormat.Interstitial).Concat(RowsOf(AdFormat.RewardedVideo))) yield return row;
        yield return Button(() => "Close", () => Object.Destroy());
    }

    IEnumerable<SceneObject> RowsOf(AdFormat format)
    {
        var choice = new PlacementChoice(adManager, format);
        yield return Button(() => $"Place of the next {format}: {choice.Selected}", choice.Next);
        for (var i = 0; i < ButtonsForEachFormat; i++)
        {
            // The closures below outlive the loop and would share its variable: without this copy
            // they would all ask for index 3 once it has ended.
            var index = i;
            var button = Button(() => StatusOf(Candidate()), () => Play(format, choice.Selected, Candidate()).Forget(), AdUnitHeight);
            // The first button stays visible to tell that nothing is cached or that an advert is
            // loading; the others show only while their candidate is loaded.
            if (index > 0) refreshers.Add(() => button.Active = Candidate() is { IsLoaded: true });
            yield return button;

            AdUnit? Candidate() => adManager.AdsOf(format).Candidates.ElementAtOrDefault(index);
        }

        if (adManager.Fakes is { } fakes) yield return FakeButton(format, fakes);
    }

    SceneObject FakeButton(AdFormat format, FakeAdProvider fakes)
    {
        // An advert that is not loaded gives "Load", a loaded one "Expire", and a loaded one
        // already marked "Expires on return:". The click asks again what is loaded and does not go
        // by the text.
        var button = Button(() => $"{(fakes.AdUnitOf(format).IsLoaded ? fakes.IsExpiring(format) ? "Expires on return:" : "Expire" : "Load")} fake {format}", () =>
        {
            if (fakes.AdUnitOf(format).IsLoaded) fakes.Expire(format);
            else fakes.Load(format);
        });
        // Locks and fades the button while fake ads are off or an expiry is pending. It opens
        // again once HasExpired has used up the mark.
        refreshers.Add(() =>
        {
            var isUsable = fakes.IsEnabled && !fakes.IsExpiring(format);
            button.Get<Button>()!.Interactable = isUsable;
            button.Below<Label>().First().Color = Color.White.WithAlpha(isUsable ? 1 : 0.4f);
        });
        return button;
    }

    async Task Play(AdFormat format, string placement, AdUnit? unit)
    {
        // Copied before the advert, because OnFrame moves the field on. Started at 3.2 and
        // finished at 18.7, the line reads "From 3.2 to 18.7 s".
        var before = time;
        await (format == AdFormat.Interstitial ? adManager.ShowInterstitial(placement, unit) : adManager.ShowRewardedVideo(placement, unit)).Task;
        info.Text = $"From {Seconds(before)} to {Seconds(time)} s";
    }

    void ToggleBanner()
    {
        if (adManager.IsBannerWanted) adManager.HideBanner();
        else adManager.ShowBanner();
    }

    async Task ReadAdvertisingId() => advertisingId = await adManager.Proxy.IDFA.Get();

    /// <summary>Copies it. Where the player was never asked for it, this asks.</summary>
    async Task UseAdvertisingId()
    {
        // The id is null until the first read has finished, so an early click asks for
        // authorization instead of copying.
        if (advertisingId is { } id and not IDFAPlugin.ZeroIDFA)
        {
            App.Current.Clipboard = id;
            info.Text = "Copied to clipboard";
            return;
        }

        await adManager.Proxy.IDFA.RequestAuthorization();
        await ReadAdvertisingId();
        info.Text = "IDFA status updated";
    }

    async Task Refresh()
    {
        while (this.Exists())
        {
            refreshers.ForEach(refresh => refresh());
            await Wait.Seconds(RefreshSeconds);
        }
    }

    SceneObject Line(Func<string> text)
    {
        var label = new Label();
        refreshers.Add(() => label.Text = text());
        return AdPieces.Line(label);
    }

    SceneObject Button(Func<string> text, Action clicked, float height = ButtonHeight)
    {
        var label = new Label();
        refreshers.Add(() => label.Text = text());
        return AdPieces.Button("Button", label, () =>
        {
            // The action comes first, so that the text tells the new state. What an action changes
            // after an await shows only at the next refresh.
            clicked();
            label.Text = text();
        }, height);
    }

    SceneObject Switch(string name, Func<bool> isOn, Action<bool> set) => Button(() => $"{name}: {(isOn() ? "on" : "off")}", () => set(!isOn()));

    /// <summary>
    /// The order of the arms matters: loading wins over loaded, and the last arm, which reads
    /// AdInfo, is reached only by a loaded unit.
    /// </summary>
    internal static string StatusOf(AdUnit? unit) => unit switch
    {
        null => "No ad cached",
        { IsLoading: true } => "Ad is loading..",
        { IsLoaded: false } => "No cached ad",
        _ => $"Mediation: {unit.Mediation}\nAdUnit: {Shorten(unit.AdUnitId)}\nNetwork: {unit.AdInfo.NetworkName}",
    };

    /// <summary>The ids of one network are too long to read.</summary>
    internal static string Shorten(string id) => id.StartsWith("ca-app-pub-") && id.Length > 20 ? $"ca-..{id[11..15]}..{id[^5..]}" : id;

    static string Seconds(float time) => time.ToString("0.0", CultureInfo.InvariantCulture);
}
