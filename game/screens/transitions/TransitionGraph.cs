using Engine;

namespace Tiles;

/// <summary>The states of everything that covers the screen while scenes change.</summary>
static class TransitionGraph
{
    public const string Idle = "Idle";
    public const string Off = "Off";
    public const string Cover = "Cover";
    public const string Show = "Show";
    public const string StopOnIdle = "Stop On Idle";

    const float CoverSeconds = 0.25f;
    const float UncoverSeconds = 0.3f;

    /// <summary>Whoever waits for a state looks every tenth of a second.</summary>
    const float ShortestState = 0.15f;

    public static StateGraph<T> Of<T>(Action<T, float> setFactor) where T : class => new()
    {
        States =
        [
            new(Off),
            new(Cover) { Clip = new("Cover", CoverSeconds) { Tracks = [new(setFactor, Curve.Smooth(0, 1, CoverSeconds))] }, Next = Idle },
            new(Idle) { Clip = new("Idle", ShortestState) },
            new("Uncover") { Clip = new("Uncover", UncoverSeconds) { Tracks = [new(setFactor, Curve.Smooth(1, 0, UncoverSeconds))] }, Next = Off },
        ],
        Transitions =
        [
            new(Cover) { From = Off, On = Show },
            // Not "AtEnd": what a long frame took is no part of the opening.
            new("Uncover") { From = Idle, If = animator => !animator.Bool(StopOnIdle) && animator.Current().Time >= 1 },
        ],
    };
}
