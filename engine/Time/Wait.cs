namespace Engine;

/// <summary>Waits that end on the main thread, at a fixed point of a frame. Await each only once.</summary>
public static class Wait
{
    /// <summary>Ends in the first frame that begins after this much real time.</summary>
    public static ValueTask Seconds(double seconds, CancellationToken stop = default) =>
        Waits.Of(WaitKind.RealTime, seconds, null, stop);

    public static ValueTask GameSeconds(double seconds, CancellationToken stop = default) =>
        Waits.Of(WaitKind.GameTime, seconds, null, stop);

    public static ValueTask NextFrame(CancellationToken stop = default) =>
        Waits.Of(WaitKind.NextFrame, 0, null, stop);

    public static ValueTask EndOfFrame(CancellationToken stop = default) =>
        Waits.Of(WaitKind.EndOfFrame, 0, null, stop);

    /// <summary>Tests the condition now, then once a frame.</summary>
    public static ValueTask Until(Func<bool> condition, CancellationToken stop = default) =>
        Waits.Of(WaitKind.Condition, 0, condition, stop);
}
