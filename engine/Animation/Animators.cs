/*
 * Steps everything registered through Set once a frame and catches what each one throws, so that
 * the others still move. IsCalmFrame is settled before the loop, because ClipPlayer reads it while
 * it steps.
 */
namespace Engine;

/// <summary>All running animators and clip players.</summary>
sealed class Animators
{
    const float CalmFrame = 1 / 30f;
    /// <summary>
    /// Two frames at 60 a second may sum to a hair less than 1/30; this still lets every second one
    /// count.
    /// </summary>
    const float Tolerance = 0.002f;

    readonly LiveList<IAnimated> running = new();
    float sinceCalmFrame;

    /// <summary>Whether calm clips move in this frame.</summary>
    public bool IsCalmFrame { get; private set; }

    public void Set(IAnimated animated, bool isRunning)
    {
        if (isRunning) running.Add(animated);
        else running.Remove(animated);
    }

    public void Step(float delta)
    {
        sinceCalmFrame += delta;
        IsCalmFrame = sinceCalmFrame >= CalmFrame - Tolerance;
        if (IsCalmFrame) sinceCalmFrame = 0;
        var count = running.Count;
        for (var i = 0; i < count; i++)
        {
            if (running[i] is not { } animated) continue;
            try
            {
                animated.Step(delta);
            }
            catch (Exception e)
            {
                Log.Exception(e);
            }
        }

        running.Tidy();
    }
}
