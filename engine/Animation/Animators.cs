namespace Engine;

/// <summary>All running animators and clip players.</summary>
sealed class Animators
{
    readonly LiveList<IAnimated> running = new();

    public void Set(IAnimated animated, bool isRunning)
    {
        if (isRunning) running.Add(animated);
        else running.Remove(animated);
    }

    public void Step(float delta)
    {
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
