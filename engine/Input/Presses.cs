/*
 * Keeps what is held apart from the changes of one frame, which BeginFrame clears while held keys
 * stay.
 */
namespace Engine;

/// <summary>Which keys or buttons are held, and what changed in this frame.</summary>
sealed class Presses<T> where T : struct, Enum
{
    readonly HashSet<T> held = [];
    readonly HashSet<T> down = [];
    readonly HashSet<T> up = [];

    public bool IsDown(T key) => held.Contains(key);

    public bool WentDown(T key) => down.Contains(key);

    /// <summary>
    /// Removing the key also turns WentDown false, so a second taker in the same frame gets
    /// nothing.
    /// </summary>
    public bool Take(T key) => down.Remove(key);

    public bool WentUp(T key) => up.Contains(key);

    public void BeginFrame()
    {
        down.Clear();
        up.Clear();
    }

    public void Press(T key)
    {
        // A repeated press of a held key is no new change.
        if (held.Add(key)) down.Add(key);
    }

    public void Release(T key)
    {
        if (held.Remove(key)) up.Add(key);
    }

    public void ReleaseAll()
    {
        up.UnionWith(held);
        held.Clear();
    }
}
