namespace Engine;

/// <summary>A named piece of animation, shared by all that play it.</summary>
public abstract class Clip(string name, float length, bool loops)
{
    /// <summary>The time to run calls after, so that one at the very start is among them.</summary>
    internal const float BeforeStart = -1;

    public string Name => name;

    public float Length => length;

    public bool Loops => loops;

    /// <summary>Moves so slowly that 30 frames a second are enough. All such clips move in the same frames, and the others need no drawing.</summary>
    public bool IsCalm { get; init; }

    /// <summary>What the clip moves when this object plays it.</summary>
    internal abstract object TargetFor(SceneObject player);

    /// <summary>Time in seconds, within the length.</summary>
    internal abstract void Pose(object target, float time);

    /// <summary>Runs the calls after the first time, up to the second one. Both may lie beyond the length of a looping clip.</summary>
    internal abstract void RunCalls(object target, float after, float until, bool loops);
}
