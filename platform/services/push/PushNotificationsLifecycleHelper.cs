using Engine;

namespace Halvark;

/// <summary>Tells the notification services when the player comes and goes: that is when a notification may have been opened.</summary>
public sealed class PushNotificationsLifecycleHelper
{
    public PushNotificationsLifecycleHelper() => App.Current.FocusChanged += hasFocus => OnFocusChanged?.Invoke(hasFocus);

    public event Action<bool>? OnFocusChanged;

    public static PushNotificationsLifecycleHelper Instance => App.Share<PushNotificationsLifecycleHelper>();

    /// <summary>The player has opened a notification of the running game, which brings it to the front.</summary>
    public void ComeToFront() => OnFocusChanged?.Invoke(true);
}
