/*
 * Takes the end from the layout, works out the seconds left on each frame and writes the label
 * only when they have changed.
 */
using Engine;

namespace Halvark.LiveOpsClient;

/// <summary>Counts down to an end in the label beside it, in the two largest parts: "2d 5h", "5h 0m", "42s".</summary>
public sealed class TimerPopupElementComponent() : BaseLiveOpsPopupElementComponent(ElementType.Timer)
{
    long? end;
    /// <summary>
    /// The time left is never below 0, so -1 makes the first Update write the label, even for "0s".
    /// </summary>
    long shown = -1;

    private protected override void PopulateInternal(ElementLayout layout, ILiveOpsProcessDelegate liveOpsProcessDelegate)
    {
        end = layout.Read<TimerLayoutValue>().Timer;
        Update();
    }

    protected override void OnFrame(float delta) => Update();

    /// <summary>
    /// Smaller parts are cut off, not rounded: 190859 seconds give "2d 5h".
    /// </summary>
    internal static string TextOf(long seconds)
    {
        var time = TimeSpan.FromSeconds(seconds);
        return time switch
        {
            { Days: > 0 } => $"{time.Days}d {time.Hours}h",
            { Hours: > 0 } => $"{time.Hours}h {time.Minutes}m",
            { Minutes: > 0 } => $"{time.Minutes}m {time.Seconds}s",
            _ => $"{time.Seconds}s",
        };
    }

    void Update()
    {
        if (end == null) return;
        // After the end this stays 0 instead of counting on below it.
        var left = Math.Max(0, end.Value - App.Current.Clock.GetUtcNow().ToUnixTimeSeconds());
        if (left == shown) return;
        shown = left;
        Object.GetOrAdd<Label>().Text = TextOf(left);
    }
}
