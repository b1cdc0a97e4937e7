namespace Engine;

/// <summary>Draws the scenes.</summary>
sealed class Renderer
{
    /// <summary>Particles and visibility trackers.</summary>
    public void Step(float delta) { }

    public void Draw() { }
}
