namespace Engine;

/// <summary>Lays out what changed, once a frame.</summary>
sealed class Layouts : ILayout
{
    public void Changed(SceneObject o) { }

    public void Rebuild(SceneObject tree) { }

    public void Step() { }
}
