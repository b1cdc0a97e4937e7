namespace Halvark;

/// <summary>What a notification shows, and what it hands to the game when it is opened.</summary>
public sealed class NotificationRequest(string categoryId, string title, string body)
{
    public string CategoryId { get; set; } = categoryId;

    public string Title { get; set; } = title;

    public string? Subtitle { get; set; }

    public string Body { get; set; } = body;

    public Dictionary<string, object>? Payload { get; set; }

    public bool ShowBadge { get; set; } = true;

    public string? LargeIconId { get; set; }

    public string? SmallIconId { get; set; }

    public bool ShowInForeground { get; set; }

    public string? BigPicturePath { get; set; }
}
