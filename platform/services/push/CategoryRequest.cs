namespace Halvark;

/// <summary>A channel of notifications, which the player can switch off by itself.</summary>
public sealed class CategoryRequest(string categoryId)
{
    public string CategoryId { get; } = categoryId;

    public string CategoryName { get; set; } = categoryId;

    public string CategoryDescription { get; set; } = categoryId;

    public bool ShowInForeground { get; set; }

    public bool ShowBadge { get; set; } = true;
}
