/*
 * Builds the storage keys that saving and loading must share, with separate ones for an event's
 * progress and its description.
 */
namespace Halvark.ProgressionEvents;

/// <summary>Where the events lie in the storage.</summary>
static class StorageKeys
{
    public const string Manager = "ProgressionEvents/ManagerState";

    public static string State(int id) => FormattableString.Invariant($"ProgressionEvents/{id}/State");

    public static string Data(int id) => FormattableString.Invariant($"ProgressionEvents/{id}/Data");
}
