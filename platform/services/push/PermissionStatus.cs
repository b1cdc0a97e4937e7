namespace Halvark;

/// <summary>Whether the player allows notifications.</summary>
public enum PermissionStatus
{
    NotDetermined,
    Denied,
    Authorized,
    Provisional,
    Ephemeral,
}
