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
}
