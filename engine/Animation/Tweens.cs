namespace Engine;

/// <summary>All tweens of an application.</summary>
sealed class Tweens
{
    public void Step(float delta) { }

    /// <summary>Those marked as late.</summary>
    public void StepLate(float delta) { }
}
