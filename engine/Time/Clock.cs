namespace Engine;

/// <summary>The game's one clock. All times are those of the frame that runs.</summary>
public abstract class Clock : TimeProvider
{
    /// <summary>Game time of this frame in seconds, at most a third of a second.</summary>
    public float Delta { get; protected set; }

    /// <summary>The same without the limit.</summary>
    public float RealDelta { get; protected set; }

    /// <summary>The sum of all <see cref="Delta"/>.</summary>
    public double GameTime { get; protected set; }

    /// <summary>Seconds since the process started, as the frame began.</summary>
    public double Time { get; protected set; }

    /// <summary>By the player's clock.</summary>
    public DateTime LocalNow => ToLocal(GetUtcNow().UtcDateTime);

    /// <summary>A time without a kind is the player's already.</summary>
    public DateTime ToLocal(DateTime time) =>
        time.Kind == DateTimeKind.Utc ? Shift(time, LocalTimeZone.GetUtcOffset(time), DateTimeKind.Local) : DateTime.SpecifyKind(time, DateTimeKind.Local);

    /// <summary>A time without a kind is taken as the player's.</summary>
    public DateTime ToUtc(DateTime time) => time.Kind == DateTimeKind.Utc
        ? time
        : Shift(time, -LocalTimeZone.GetUtcOffset(DateTime.SpecifyKind(time, DateTimeKind.Unspecified)), DateTimeKind.Utc);

    static DateTime Shift(DateTime time, TimeSpan by, DateTimeKind kind) =>
        new(Math.Clamp(time.Ticks + by.Ticks, DateTime.MinValue.Ticks, DateTime.MaxValue.Ticks), kind);
}
