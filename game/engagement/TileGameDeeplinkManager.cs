/*
 * Waits for the first rendered screen, then takes the link from the command line and logs it with
 * the name of a tracked screen. The constructor subscribes only if the stored start count differs
 * from the current one, so a second instance in the same start does not log by itself.
 */
using Halvark;
using Halvark.UI;

namespace Tiles;

/// <summary>Tells the analytics of the link by which the player came, and on which screen. Each start counts once.</summary>
public sealed class TileGameDeeplinkManager : IDisposable
{
    /// <summary>
    /// Looked up by exact type, so a subclass of a listed screen is not found.
    /// </summary>
    static readonly Dictionary<Type, string> ScreensToTrack = new()
    {
        [typeof(HomeScreen)] = TileGameAnalytics.MapName,
        [typeof(GameScreen)] = TileGameAnalytics.GameScreenName,
        [typeof(ScrapbookScreen)] = GameType.DailyChallenge,
    };

    readonly INavigation navigation;
    readonly AppEvents appEvents;

    public TileGameDeeplinkManager(INavigation navigation, AppEvents appEvents)
    {
        (this.navigation, this.appEvents) = (navigation, appEvents);
        var lastAppStart = new PreferenceValueInt("last_app_start_key");
        if (lastAppStart == SDK.Stats.AppStartCount) return;
        lastAppStart.Value = SDK.Stats.AppStartCount;
        appEvents.FirstScreenRendered += OnFirstScreenRendered;
    }

    public void ProcessDeeplink(string? url)
    {
        if (!Uri.TryCreate(url, UriKind.Absolute, out _)) return;
        // The stack runs from the bottom up and the first match wins: with HomeScreen beneath
        // GameScreen, MapName is logged. Without a match nothing is logged.
        if (navigation.Stack.Select(screen => ScreensToTrack.GetValueOrDefault(screen.GetType())).FirstOrDefault(name => name != null) is not { } name) return;
        TileGameAnalytics.LogDeeplinkActivated(name, url);
    }

    public void Dispose() => appEvents.FirstScreenRendered -= OnFirstScreenRendered;

    void OnFirstScreenRendered()
    {
        appEvents.FirstScreenRendered -= OnFirstScreenRendered;
        ProcessDeeplink(CommandLine.Get("link"));
    }
}
