namespace Engine;

/// <summary>Finds room for pictures on one page: each lies as low as it can, on top of those before it.</summary>
sealed class AtlasPage(int size, byte index)
{
    /// <summary>How high the page is filled, from left to right: from each X to the next one.</summary>
    readonly List<(int X, int Top)> steps = [(0, 0)];

    public byte Index => index;

    /// <summary>Grows when the page is emptied.</summary>
    public int Version { get; private set; } = 1;

    /// <summary>The frame that last showed something from here.</summary>
    public long LastShown { get; set; }

    /// <summary>The frame in which something from here was said to come soon.</summary>
    public long LastWanted { get; set; }

    public Int2? Find(int width, int height)
    {
        var (first, lowest) = (-1, size - height + 1);
        for (var i = 0; i < steps.Count && steps[i].X + width <= size; i++)
        {
            var top = 0;
            for (var j = i; j < steps.Count && steps[j].X < steps[i].X + width; j++) top = Math.Max(top, steps[j].Top);
            if (top < lowest) (first, lowest) = (i, top);
        }

        if (first < 0) return null;
        var place = new Int2(steps[first].X, lowest);
        Fill(first, place.X + width, lowest + height);
        return place;
    }

    public void Clear()
    {
        steps.Clear();
        steps.Add((0, 0));
        Version++;
    }

    /// <summary>From a step to an X, which may lie within a later step: that goes on behind it.</summary>
    void Fill(int first, int end, int top)
    {
        var last = steps.FindLastIndex(step => step.X < end);
        var (start, behind) = (steps[first].X, steps[last].Top);
        steps.RemoveRange(first, last - first + 1);
        if (end < size && (first == steps.Count || steps[first].X > end)) steps.Insert(first, (end, behind));
        steps.Insert(first, (start, top));
    }
}
