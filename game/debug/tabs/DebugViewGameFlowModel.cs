/*
 * Builds the tab that holds the cheats of a running game: ending it, switching debugging aids,
 * setting progress and changing the stock of power-ups. Each control is bound directly to a cheat
 * object, a helper or a stored preference, so a change takes hold there and this class keeps no
 * state of its own. Other models add their own sections in the middle of the list through
 * IDebugSubviewModel.
 */
using Halvark.UI.DebugElements;

namespace Tiles;

/// <summary>Ends the game at will, and changes what the player has won and owns.</summary>
public sealed class DebugViewGameFlowModel(
    Cheats cheats,
    GestureLanguageSwitcher gestureLanguageSwitcher,
    DebugHelper debugHelper,
    DebugInputProcessingHelper inputHelper,
    IDebugSubviewModel[] subviewModels) : IDebugViewModel
{
    /// <summary>
    /// The initialiser reads the constructor parameter of the same name, and the members below read
    /// this sorted field. The sort is stable, so sections of equal rank keep the order in which
    /// they were injected.
    /// </summary>
    readonly IDebugSubviewModel[] subviewModels = [.. subviewModels.OrderBy(model => model.OrderInTab)];

    public DebugViewTabOrder TabOrder => DebugViewTabOrder.GameFlow;

    public bool IsOnlyDebugMode => true;

    public string TabName => "Game Flow";

    public bool ShouldShow => true;

    /// <summary>
    /// Sections are asked whether they want to show each time the list is built, so one can come or
    /// go between two looks at the tab. A new power-up kind gets its count line here by being added
    /// to PowerUpKinds.All.
    /// </summary>
    public IReadOnlyList<IElementModel> GetView()
    {
        var (finish, dda, goals, teleporting) = (cheats.FinishGameCheats, cheats.DdaCheats, cheats.GoalsCheats, cheats.TeleportingCheats);
        return
        [
            Lines.Button("Win Game", finish.ForceWinGame),
            Lines.Button("Lose Game", finish.ForceLoseGame),
            Lines.Switch("Show cheats in GameScreen", finish.EnableGameScreenWinLoseButtons, isOn => finish.EnableGameScreenWinLoseButtons = isOn),
            Lines.Switch("Show trueWinRate in GameScreen", dda.EnableGameScreenTrueWinRate, isOn => dda.EnableGameScreenTrueWinRate = isOn),
            Lines.Switch("Enable completing goals", goals.EnableCompletingGoals, isOn => goals.EnableCompletingGoals = isOn),
            Lines.Switch("Enable teleporting cheat", teleporting.IsEnabled, isOn => teleporting.IsEnabled = isOn),
            Lines.Switch("Enable Gestures Detection", gestureLanguageSwitcher.ShouldSwitchLanguages, isOn => gestureLanguageSwitcher.ShouldSwitchLanguages = isOn),
            Preference("Enable Debug Play", TileGameConfig.EnableDebugPlayOverride),
            Preference("Enable Play Every Level", TileGameConfig.EnablePlayEveryLevelOverride),
            Lines.Gap,
            Lines.Number("Set Max. Level Won (needs restart, increment only)", debugHelper.MaxLevelWon, debugHelper.UnlockLevel),
            Lines.Gap,
            Lines.Number("Set DC segments Won", debugHelper.GetPassedDcSegmentsNumber(), debugHelper.SetDcSegmentsWon),
            .. subviewModels.Where(model => model.ShouldShow()).SelectMany(model => model.GetSubview()),
            Lines.Gap,
            Lines.Text("Power Ups"),
            Preference("Enable Free PowerUps", TileGameConfig.EnableFreePowerUpsOverride),
            Preference("Disable Magic Match Cooldown", TileGameConfig.DisableMagicMatchCooldownOverride),
            Lines.Button("Unlock All Power Ups", debugHelper.UnlockAllPowerUps),
            .. PowerUpKinds.All.Select(kind => inputHelper.Count(kind.Name, kind.Id)),
        ];
    }

    /// <summary>
    /// The switch starts from the preference and writes back to the same one, so the caller names
    /// it just once.
    /// </summary>
    static Toggle Preference(string text, PreferenceValueBool preference) => Lines.Switch(text, preference, isOn => preference.Value = isOn);
}
