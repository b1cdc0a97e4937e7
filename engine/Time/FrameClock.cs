namespace Engine;

/// <summary>The clock that the frame loop moves on.</summary>
sealed class FrameClock(TimeZoneInfo localTimeZone) : Clock
{
    const float LongestDelta = 1 / 3f;

    readonly List<FrameTimer> timers = [];
    DateTimeOffset utc;

    public long Frame { get; private set; }

    /// <summary>When the next timer is due, if ever.</summary>
    public double NextTimer
    {
        get
        {
            var next = double.PositiveInfinity;
            foreach (var timer in timers) next = Math.Min(next, timer.Due);
            return next;
        }
    }

    public override TimeZoneInfo LocalTimeZone => localTimeZone;

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    /// <summary>Starts a frame at this many seconds since the process started.</summary>
    public void Begin(double time, DateTimeOffset utcNow)
    {
        utc = utcNow;
        RealDelta = (float)(time - Time);
        Delta = Math.Min(RealDelta, LongestDelta);
        GameTime += Delta;
        Time = time;
        Frame++;
    }

    /// <summary>Moves the time on without a frame: the next one will not see what passed before.</summary>
    public void Skip(double time, DateTimeOffset utcNow) => (Time, utc) = (time, utcNow);

    public void FireTimers()
    {
        for (var i = 0; i < timers.Count; i++)
        {
            if (timers[i].Due <= Time) timers[i].Fire(Time);
        }

        timers.RemoveAll(timer => timer.IsOver);
    }

    public override DateTimeOffset GetUtcNow() => utc;

    public override long GetTimestamp() => (long)(Time * TimeSpan.TicksPerSecond);

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
    {
        var timer = new FrameTimer(this, callback, state);
        timer.Change(dueTime, period);
        return timer;
    }

    public void Add(FrameTimer timer)
    {
        if (!timers.Contains(timer)) timers.Add(timer);
    }
}
