namespace Engine;

public static class Layout
{
    /// <summary>Lays the object out in this frame's layout step.</summary>
    public static void Mark(SceneObject o) => o.LayoutChanged();

    /// <summary>Lays it out at once, so that places and sizes are right in the next statement.</summary>
    public static void Rebuild(SceneObject o) => (o.Scene?.Layout as Layouts)?.RebuildAround(o);
}
