namespace Engine;

/// <summary>Objects that are used again each frame.</summary>
sealed class Pool<T> where T : class, new()
{
    readonly List<T> all = [];
    int taken;

    public T Take()
    {
        if (taken == all.Count) all.Add(new());
        return all[taken++];
    }

    public void TakeBack() => taken = 0;
}
