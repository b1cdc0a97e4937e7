namespace Halvark;

/// <summary>Without a push service nothing arrives.</summary>
sealed class PushNotifications : IPushNotifications
{
    public string? PushToken => null;

    public void Init() { }

    public Task<bool> AskForPermissionsAsync() => Task.FromResult(false);

    public void Cancel(string id) { }

    public void CancelAll() { }
}
