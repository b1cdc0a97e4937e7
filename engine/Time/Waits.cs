namespace Engine;

/// <summary>All waits of an application that have not ended yet.</summary>
sealed class Waits(FrameClock clock)
{
    // Sums of frame times are not exact: a wait of one second must end after sixty frames.
    const double Tolerance = 1e-6;

    readonly List<WaitSource> pending = [];
    readonly List<WaitSource> due = [];
    readonly Stack<WaitSource> spare = new();

    /// <summary>Somebody counts frames.</summary>
    public bool NeedFrames => pending.Exists(static source => source.Kind == WaitKind.NextFrame);

    /// <summary>When the next wait for a time ends, if ever.</summary>
    public double NextEnd
    {
        get
        {
            var next = double.PositiveInfinity;
            foreach (var source in pending)
            {
                if (source.Kind == WaitKind.RealTime) next = Math.Min(next, source.Due);
                else if (source.Kind == WaitKind.GameTime) next = Math.Min(next, clock.Time + source.Due - clock.GameTime);
            }

            return next;
        }
    }

    public static ValueTask Of(WaitKind kind, double seconds, Func<bool>? condition, CancellationToken stop) =>
        Ambient.Get<Waits>().Start(kind, seconds, condition, stop);

    ValueTask Start(WaitKind kind, double seconds, Func<bool>? condition, CancellationToken stop)
    {
        if (stop.IsCancellationRequested) return ValueTask.FromCanceled(stop);
        switch (kind)
        {
            case WaitKind.RealTime or WaitKind.GameTime when seconds <= 0:
            case WaitKind.Condition when condition!():
                return default;
        }

        var source = spare.TryPop(out var used) ? used : new WaitSource(this);
        var now = kind == WaitKind.GameTime ? clock.GameTime : clock.Time;
        source.Begin(kind, now + seconds, clock.Frame, condition, stop);
        pending.Add(source);
        return new(source, source.Version);
    }

    public void Step() => End(endOfFrame: false);

    public void StepEndOfFrame() => End(endOfFrame: true);

    public void Recycle(WaitSource source) => spare.Push(source);

    void End(bool endOfFrame)
    {
        for (var i = 0; i < pending.Count; i++)
        {
            var source = pending[i];
            if (!source.IsOver && !IsDue(source, endOfFrame)) continue;
            Insert(source);
            pending[i] = null!;
        }

        if (due.Count == 0) return;
        pending.RemoveAll(source => source == null!);

        // Ending a wait runs the code behind it, which may start new waits but never ends up here again.
        for (var i = 0; i < due.Count; i++) due[i].Finish();
        due.Clear();
    }

    /// <summary>Sorted by time; those of one time stay in the order of their start.</summary>
    void Insert(WaitSource source)
    {
        var at = due.Count;
        while (at > 0 && due[at - 1].Due > source.Due) at--;
        due.Insert(at, source);
    }

    bool IsDue(WaitSource source, bool endOfFrame)
    {
        switch (source.Kind)
        {
            case WaitKind.EndOfFrame:
                return endOfFrame;
            case WaitKind.RealTime:
                return !endOfFrame && source.Due <= clock.Time + Tolerance;
            case WaitKind.GameTime:
                return !endOfFrame && source.Due <= clock.GameTime + Tolerance;
            case WaitKind.NextFrame:
                return !endOfFrame && source.Frame < clock.Frame;
            default:
                return !endOfFrame && source.Frame < clock.Frame && source.Test();
        }
    }
}
