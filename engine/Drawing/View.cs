namespace Engine;

/// <summary>What one camera shows, or what lies over all cameras.</summary>
sealed class View
{
    /// <summary>Null: the world is the view itself, in pixels.</summary>
    public Camera? Camera { get; set; }

    /// <summary>From the back to the front.</summary>
    public List<Placed> Items { get; } = [];

    public void Clear()
    {
        Items.Clear();
        Camera = null;
    }
}
