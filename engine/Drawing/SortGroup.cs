namespace Engine;

/// <summary>Is sorted as one thing among its neighbours.</summary>
public class SortGroup : Component
{
    public Layer? Layer { get; set; }

    public int Order { get; set; }
}
