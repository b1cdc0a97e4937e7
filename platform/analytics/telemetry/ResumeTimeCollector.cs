/*
 * Measures how long the game takes to come back after a pause, for at most five returns. While
 * enabled it listens to pause, focus and advert events; HandlePause uses the times and the flag
 * they leave behind to pick out the returns that count. For those, Measure waits for the end of
 * the frame and asks the Android plugin for the time since the activity started.
 */
using Engine;
using Halvark.Ads;

namespace Halvark;

/// <summary>The time from the player's return to the first frame.</summary>
sealed class ResumeTimeCollector(MetricReporter reporter) : MetricCollector(reporter, Metric.ResumeTime)
{
    const int ReportsToBeSent = 5;
    const double MaxPauseUnfocusEventGapInSeconds = 1;
    const string Plugin = "com.halvark.telemetry.AndroidResumeTime";

    bool isEnabled, isAdShown;
    int reports;
    DateTimeOffset? unfocusedAt, pausedAt;

    static DateTimeOffset Now => App.Current.Clock.GetUtcNow();

    protected override void SetEnabled(bool enable)
    {
        // The count of reports is never reset, so a later change of the settings cannot switch a
        // finished collector on again.
        enable &= reports < ReportsToBeSent;
        // Setup calls this for every change of the settings; without this check the handlers would
        // be subscribed twice.
        if (enable == isEnabled) return;
        isEnabled = enable;
        Plugins.Call(Plugin, "setEnabled", enable);
        if (enable)
        {
            SDK.LifecycleHelper.OnApplicationPauseEvent += HandlePause;
            SDK.LifecycleHelper.OnApplicationFocusEvent += HandleFocus;
            SDK.Ads.AdWillBeShown += HandleAdStart;
            SDK.Ads.AdWasShown += HandleAdEnd;
        }
        else
        {
            SDK.LifecycleHelper.OnApplicationPauseEvent -= HandlePause;
            SDK.LifecycleHelper.OnApplicationFocusEvent -= HandleFocus;
            SDK.Ads.AdWillBeShown -= HandleAdStart;
            SDK.Ads.AdWasShown -= HandleAdEnd;
        }
    }

    void HandleAdStart(AdWillBeShownEventArgs args) => isAdShown = true;

    void HandleAdEnd(AdWasShownEventArgs args) => isAdShown = false;

    void HandleFocus(bool hasFocus)
    {
        if (!hasFocus) unfocusedAt = Now;
    }

    /// <summary>
    /// Not every return is one of the player's: a dialog of the system takes the focus some time before the pause, and an advert that
    /// fills the screen pauses the game as well.
    /// </summary>
    void HandlePause(bool paused, float length)
    {
        if (paused)
        {
            pausedAt = Now;
            return;
        }

        if (isAdShown)
        {
            // The flag is used up by this return, so the next one is measured even if the end of
            // the advert is not announced.
            isAdShown = false;
            return;
        }

        // The absolute difference, so either event may come first. Focus lost 0.3 s before the
        // pause gives 0.3 and counts; 5 s before does not. If one of the times is missing the gap
        // is 0, and the return counts.
        var gap = (pausedAt - unfocusedAt)?.Duration().TotalSeconds ?? 0;
        (pausedAt, unfocusedAt) = (null, null);
        if (gap <= MaxPauseUnfocusEventGapInSeconds) Measure().Forget();
    }

    async Task Measure()
    {
        await Wait.EndOfFrame();
        // The settings may have changed during the wait. A null or negative answer from the plugin
        // is dropped and does not use up one of the five reports.
        if (!isEnabled || Plugins.Call<int?>(Plugin, "getTimeSinceActivityStarted") is not (>= 0 and var milliseconds)) return;
        ReportDuration(Metric.ResumeTime, milliseconds);
        if (++reports >= ReportsToBeSent) SetEnabled(false);
    }
}
