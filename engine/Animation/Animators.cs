namespace Engine;

/// <summary>All running animators and clip players.</summary>
sealed class Animators
{
    public void Step(float delta) { }
}
