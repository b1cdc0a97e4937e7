/*
 * Holds only when it is due and how often; the frame clock compares that with its own time, calls
 * Fire, and drops timers whose due time is infinite.
 */
namespace Engine;

/// <summary>A timer of the frame clock. It fires on the main thread.</summary>
sealed class FrameTimer(FrameClock clock, TimerCallback callback, object? state) : ITimer
{
    double period;

    public double Due { get; private set; } = double.PositiveInfinity;

    public bool IsOver => double.IsPositiveInfinity(Due);

    public void Fire(double time)
    {
        // Set before the callback runs, so that a Change or Dispose made inside it is not
        // overwritten.
        Due = period > 0 ? time + period : double.PositiveInfinity;
        try
        {
            callback(state);
        }
        catch (Exception e)
        {
            Log.Exception(e);
        }
    }

    public bool Change(TimeSpan dueTime, TimeSpan newPeriod)
    {
        period = newPeriod == Timeout.InfiniteTimeSpan ? 0 : newPeriod.TotalSeconds;
        Due = dueTime == Timeout.InfiniteTimeSpan ? double.PositiveInfinity : clock.Time + dueTime.TotalSeconds;
        // The clock drops a timer that is over, so one set again must rejoin its list.
        if (!IsOver) clock.Add(this);
        return true;
    }

    public void Dispose() => Due = double.PositiveInfinity;

    public ValueTask DisposeAsync()
    {
        Dispose();
        return default;
    }
}
