/*
 * Holds one flag that is read from the preferences at creation and written back when it changes.
 */
using Engine;
using Halvark;

namespace Tiles;

/// <summary>Remembers whether this player was taken through the first tutorial.</summary>
public sealed class TutorialHelper
{
    const string WasTutorialShownKey = "was_tutorial_shown";

    public bool WasTutorialShown
    {
        get;
        set
        {
            // An unchanged value returns here, so no needless save follows.
            if (value == field) return;
            field = value;
            PreferencesEx.SetBool(WasTutorialShownKey, value);
            App.Current.Preferences.Save();
        }
    } = PreferencesEx.GetBool(WasTutorialShownKey);

    public bool ShouldShowOnAppStart => !WasTutorialShown && TileGameConfig.TutorialServerConfig.Enabled;
}
