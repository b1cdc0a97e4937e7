/*
 * Translates the system's posting status into a PermissionStatus and raises an event when it
 * differs from the last one stored. Init, each return of focus and the answer to a request all go
 * through CheckPermissionStatusChanged. The stored status outlives the process, so listeners must
 * be attached before Init to hear of a change made while the game was closed.
 */
using Engine;

namespace Halvark;

/// <summary>
/// Whether the player allows notifications. A change is noticed whenever the player comes back, also one that was made
/// while the game was closed.
/// </summary>
public sealed class AndroidPushNotificationsPermissions
{
    const string CachedPermissionStatusPrefsKey = "KVQ_PushNotifications_CachedPermissionStatus";
    const string PermissionWasRequestedPrefsKey = "KVQ_PushNotifications_Android_PermissionWasRequested";

    public event Action<PermissionStatus>? PermissionStatusChanged;

    /// <summary>Undecided until the game has asked, whatever the system allows by itself.</summary>
    public PermissionStatus PermissionStatus => Center is { } center && PreferencesEx.GetBool(PermissionWasRequestedPrefsKey)
        ? Convert(center.PostingStatus)
        : PermissionStatus.NotDetermined;

    static INotificationCenter? Center => NotificationCenter.Current.System;

    public void Init()
    {
        CheckPermissionStatusChanged(PermissionStatus);
        PushNotificationsLifecycleHelper.Instance.OnFocusChanged += isFocused =>
        {
            if (isFocused) CheckPermissionStatusChanged(PermissionStatus);
        };
    }

    public async Task<PermissionStatus> RequestPermission()
    {
        // Without a notification center this is NotDetermined, and the request is not marked as
        // made.
        if (Center is not { } center) return PermissionStatus;
        // Set before the wait, because PermissionStatus ignores the system's answer until this
        // flag is true.
        PreferencesEx.SetBool(PermissionWasRequestedPrefsKey, true);
        var status = Convert(await center.RequestPosting());
        // The focus handler may have seen the same status already. The stored value then prevents
        // a second event.
        CheckPermissionStatusChanged(status);
        return status;
    }

    /// <summary>
    /// A status not listed here throws, so a new value of the system's enum must be added before it
    /// can occur.
    /// </summary>
    static PermissionStatus Convert(NotificationPostingStatus status) => status switch
    {
        NotificationPostingStatus.NotRequested or NotificationPostingStatus.RequestPending => PermissionStatus.NotDetermined,
        NotificationPostingStatus.Allowed => PermissionStatus.Authorized,
        NotificationPostingStatus.Denied or NotificationPostingStatus.DeniedDontAskAgain or NotificationPostingStatus.BlockedForApp => PermissionStatus.Denied,
        _ => throw new ArgumentOutOfRangeException(nameof(status), status, null),
    };

    void CheckPermissionStatusChanged(PermissionStatus newStatus)
    {
        // With nothing stored yet the comparison is with 0, so a first status whose number is 0
        // raises no event.
        if ((int)newStatus == App.Current.Preferences.Get(CachedPermissionStatusPrefsKey, 0)) return;
        // Stored before the event, so a check started from within a listener does not raise it
        // again.
        App.Current.Preferences.Set(CachedPermissionStatusPrefsKey, (int)newStatus);
        PermissionStatusChanged?.Invoke(newStatus);
    }
}
