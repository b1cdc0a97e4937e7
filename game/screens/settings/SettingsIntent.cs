/*
 * Tells SettingsScreen where it was opened from; an unset State means Home.
 */
namespace Tiles;

public sealed class SettingsIntent
{
    public SettingsScreenStates State { get; init; }
}
