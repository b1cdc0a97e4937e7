/*
 * Builds the tab with the identifiers of the device, the log switches and, when the server is in
 * debug mode, a longer list of tools. Among those tools are the client experiment, whose variant
 * can be chosen or drawn many times over, the counters of app and game starts, and the filling of
 * the disk. Most lines take their values when the list is built; the draw statistics change later,
 * through a label that the button and the list share.
 */
using Engine;
using Halvark;
using Halvark.UI;
using Halvark.UI.DebugElements;
using Label = Halvark.UI.DebugElements.Label;

namespace Tiles;

/// <summary>Tells which installation this is, and drives what has no tab of its own.</summary>
public sealed class DebugViewGeneralModel(
    IGameServer gameServer,
    DebugHelper debugHelper,
    MistplayAnalyticsTracker mistplayTracker,
    PopupManager popupManager,
    INavigation navigation,
    DiskSpaceFiller diskSpaceFiller,
    EconomyConfig economyConfig,
    DebugInputProcessingHelper inputHelper) : IDebugViewModel
{
    /// <summary>
    /// The button text names the same number, so change both together.
    /// </summary>
    const int DrawnVariants = 1000;

    public DebugViewTabOrder TabOrder => DebugViewTabOrder.General;

    public bool IsOnlyDebugMode => false;

    public string TabName => "General";

    public bool ShouldShow => true;

    public IReadOnlyList<IElementModel> GetView() =>
    [
        Lines.Fact("GS Environment:\n{0}", gameServer.Config?.Environment),
        Lines.Fact("IDFA:\n{0}", IDFAHelper.Get()),
        Lines.Fact("IDFA status:\n{0}", IDFAPlugin.AuthorizationStatus),
        Lines.Fact("IDFV:\n{0}", Device.Current.UniqueIdentifier),
        Lines.Button("Request IDFA", () => IDFAPlugin.RequestAuthorization(_ => { })),

        // Whoever has the token is the player to the server, so it is not for everybody who looks over a shoulder.
        gameServer.DebugMode ? Lines.Fact("Token:\n{0}", gameServer.Token()) : Lines.Text("Token:\n********"),
        Lines.Fact("Chapter set ID: {0}", debugHelper.ChapterSetId),
        Lines.Fact("Coins for Wins Schema: {0}", TileGameConfig.CoinsForWinsConfig.ConfigName),
        Lines.Switch("Debug Logs", TileGameApplication.EnableDebugLogs, isOn => TileGameApplication.EnableDebugLogs = isOn),
        Lines.Switch("LiveOps Logs", LiveOpsManager.EnableLiveOpsLogs, isOn => LiveOpsManager.EnableLiveOpsLogs = isOn),
        Lines.Button("Throw Test Exception", DebugHelper.ThrowTestException),
        .. gameServer.DebugMode ? GetDebugModeLines() : [],
    ];

    /// <summary>
    /// Asked for in debug mode alone, as some of these tools wipe preferences or fill the disk.
    /// </summary>
    List<IElementModel> GetDebugModeLines()
    {
        // Made before the list, because the button must write into the very label that is shown
        // beneath it.
        var variants = new Label();
        return
        [
            Lines.Button("Clear Player Prefs (might need restart)", App.Current.Preferences.DeleteAll),
            .. GetExperimentLines(ClientExperimentVariantSelector.Instance),
            .. economyConfig.CoinsConfig.Enable ? [inputHelper.Count("Coins balance", InventoryItemIds.Coins)] : Array.Empty<IElementModel>(),
            Lines.Button("Random Variant x1000", () => DrawVariants(variants)),
            variants,
            Lines.Number("Change app start count", 0, popupManager.DebugSetAppStart),
            Lines.Number("Change IDFA app start count", 0, popupManager.DebugSetIdfaAppStart),
            Lines.Number("Change game start count", 0, popupManager.DebugChangeGameStartCounter),
            Lines.Button("Try to send Mistplay event", () => mistplayTracker.TrySendPlaytimeEvent(isDebugMode: true)),
            Lines.Fact("Global Timer: {0}", mistplayTracker.GlobalTimerElapsedSeconds),
            Lines.Fact("GameScreen Timer: {0}", mistplayTracker.GamesScreenTimerElapsedSeconds),
            Lines.Button("Fill disk space", diskSpaceFiller.FillDiskSpace),
            Lines.Button("Free previously filled disk space", diskSpaceFiller.FreeFilledSpace),
        ];
    }

    /// <summary>
    /// Yields nothing without a config or with the experiment disabled. Otherwise the ID comes
    /// first, followed by one line: a note that the experiment is not available, the choice of
    /// variants, or an error.
    /// </summary>
    static IEnumerable<IElementModel> GetExperimentLines(ClientExperimentVariantSelector selector)
    {
        if (selector.Config == null || TileGameConfig.ShouldDisableClientExperiment(selector.ExperimentName)) yield break;
        yield return Lines.Fact("Experiment ID: {0}", selector.ExperimentName);
        if (!ClientExperimentVariantSelector.IsExperimentAvailable(selector.Config))
        {
            yield return Lines.Text("Current experiment is not available. Check install and config allocation dates");
        }
        else if (selector.AllVariants is { Count: > 1 } variants)
        {
            // Reached with at least two variants, as there is nothing to choose from one. A
            // variant without a name appears as an empty option.
            yield return new Dropdown
            {
                LabelText = "Variant id",
                Options = [.. variants.Select(name => name ?? "")],
                CurrentIndex = selector.CurrentVariantIndex,
                OnValueChanged = (_, name) => OnVariantSelected(selector, name),
            };
        }
        else
        {
            yield return Lines.Text("Variants error: AllVariants is null or AllVariants.Count <= 1");
        }
    }

    /// <summary>Begins anew with another variant.</summary>
    static void OnVariantSelected(ClientExperimentVariantSelector selector, string optionName)
    {
        // Read before the preferences are wiped, so that the wipe cannot affect the version handed
        // on.
        var version = selector.Version ?? "";
        App.Current.Preferences.DeleteAll();
        // Comes after the wipe, which would otherwise delete whatever this stores in the
        // preferences.
        selector.SetVariant(optionName, version);
        // The running session was set up with the former variant, so the app closes and the next
        // start begins with the new one.
        App.Current.Quit();
    }

    /// <summary>
    /// Puts the statistics of the draws into the label, or a short notice when there are none. The
    /// list does not follow the label by itself, so the tab is refreshed; if the debug screen is no
    /// longer in the stack, the cast gives null and the refresh is skipped.
    /// </summary>
    void DrawVariants(Label result)
    {
        result.TextToCopy = ClientExperimentVariantSelector.GetRandomisationStats(ClientExperimentVariantSelector.Instance.Config, DrawnVariants)
            ?? "ClientExperiment not found";
        (navigation.GetScreenByTypeFromStack(typeof(DebugInfoScreen)) as DebugInfoScreen)?.ListView.RefreshCurrentTabItems();
    }
}
