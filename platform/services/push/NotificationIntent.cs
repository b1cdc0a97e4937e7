namespace Halvark;

/// <summary>A notification as the system hands it back. The data is what the game gave it, as JSON.</summary>
public sealed record NotificationIntent(int Id, string? ChannelId, string? Data);
