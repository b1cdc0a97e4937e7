namespace Engine;

/// <summary>Finds room for pictures on one page: in shelves, each as high as its first picture.</summary>
sealed class AtlasPage(int size, byte index)
{
    readonly List<(int Y, int Height, int Used)> shelves = [];
    int top;

    public byte Index => index;

    /// <summary>Grows when the page is emptied.</summary>
    public int Version { get; private set; } = 1;

    /// <summary>The frame that last showed something from here.</summary>
    public long LastShown { get; set; }

    public Int2? Find(int width, int height)
    {
        for (var i = 0; i < shelves.Count; i++)
        {
            var (y, shelf, used) = shelves[i];
            if (height > shelf || height < shelf * 0.7f || used + width > size) continue;
            shelves[i] = (y, shelf, used + width);
            return new(used, y);
        }

        if (top + height > size || width > size) return null;
        shelves.Add((top, height, width));
        top += height;
        return new(0, top - height);
    }

    public void Clear()
    {
        shelves.Clear();
        top = 0;
        Version++;
    }
}
