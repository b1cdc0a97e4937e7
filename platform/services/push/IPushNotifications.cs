namespace Halvark;

/// <summary>Messages that reach the player while the game is closed.</summary>
public interface IPushNotifications
{
    /// <summary>The address of this installation at the push service; null without one.</summary>
    string? PushToken { get; }

    void Init();

    /// <summary>Asks the player; true when notifications are allowed.</summary>
    Task<bool> AskForPermissionsAsync();

    void Cancel(string id);

    void CancelAll();
}
