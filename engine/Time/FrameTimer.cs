namespace Engine;

/// <summary>A timer of the frame clock. It fires on the main thread.</summary>
sealed class FrameTimer(FrameClock clock, TimerCallback callback, object? state) : ITimer
{
    double due = double.PositiveInfinity;
    double period;

    public bool IsOver => double.IsPositiveInfinity(due);

    public bool IsDue(double time) => due <= time;

    public void Fire(double time)
    {
        due = period > 0 ? time + period : double.PositiveInfinity;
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
        due = dueTime == Timeout.InfiniteTimeSpan ? double.PositiveInfinity : clock.Time + dueTime.TotalSeconds;
        if (!IsOver) clock.Add(this);
        return true;
    }

    public void Dispose() => due = double.PositiveInfinity;

    public ValueTask DisposeAsync()
    {
        Dispose();
        return default;
    }
}
