namespace Engine;

/// <summary>Objects that are used again each frame. They are cleared when they are taken back, so that nothing dead is kept.</summary>
sealed class Pool<T>(Action<T> clear) where T : class, new()
{
    readonly List<T> all = [];
    int taken;

    public T Take()
    {
        if (taken == all.Count) all.Add(new());
        return all[taken++];
    }

    public void TakeBack()
    {
        while (taken > 0) clear(all[--taken]);
    }
}
