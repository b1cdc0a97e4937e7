namespace Halvark;

/// <summary>What the system says about notifications of the program.</summary>
public enum NotificationPostingStatus
{
    NotRequested,
    Allowed,
    Denied,
    DeniedDontAskAgain,
    RequestPending,
    BlockedForApp,
}
