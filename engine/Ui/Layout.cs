namespace Engine;

public static class Layout
{
    /// <summary>Lays the object out in this frame's layout step.</summary>
    public static void Mark(SceneObject o) => throw new NotImplementedException();

    /// <summary>Lays it out at once.</summary>
    public static void Rebuild(SceneObject o) => throw new NotImplementedException();
}
