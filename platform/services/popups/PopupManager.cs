/*
 * Keeps the registered popups and their counts of application starts, and walks through the
 * configured order to show those that are due. Popups are registered first, then
 * IncrementAppStartCount gives each one a count, and only then may ShowPopups look the counts up.
 * Application starts are saved in the preferences, while game starts live in memory and begin at 0
 * with each manager.
 */
using Engine;
using Halvark.Logging;

namespace Halvark;

/// <summary>Shows the popups that are due, strictly one after another.</summary>
public class PopupManager
{
    public const string Tag = "Popups";

    const string AppStartPerPopupPrefsKey = "KVQ_PopupManager_AppStartCount";

    readonly ILogger logger = LoggerFactory.Default.GetLogger(LoggingConstants.SdkTag, Tag);
    readonly OrderedDictionary<string, Popup> registeredPopups = [];
    Dictionary<string, int> appStartCountPerPopup = [];
    bool appStartIncremented;
    int gameStartCount;

    public static PopupManager Instance
    {
        get => App.Share<Shared>().Instance ??= CreateInstance();
        // An instance set here must have had Init called by its maker. Otherwise its counts begin
        // empty and the next Save overwrites the stored ones.
        set => App.Share<Shared>().Instance = value;
    }

    public virtual void Init() => appStartCountPerPopup = PreferencesEx.GetObject<Dictionary<string, int>>(AppStartPerPopupPrefsKey) ?? [];

    /// <summary>
    /// A second popup with the same name replaces the first, which lets a game put its own in place
    /// of a standard one.
    /// </summary>
    public void RegisterPopup(Popup popup) => registeredPopups[popup.Name] = popup;

    public void RegisterStandardPopups()
    {
        // The order of this list does not decide the order of showing, which comes from the
        // configuration.
        foreach (var popup in (Popup[])[new IDFAPopup(), new PushNotificationsPopup(), new PushNotificationsOptInRetryPopup(), new GoogleCMPPopup()])
        {
            RegisterPopup(popup);
        }
    }

    /// <summary>Counts this start of the application, once, for every popup registered so far.</summary>
    public void IncrementAppStartCount()
    {
        if (appStartIncremented) return;
        appStartIncremented = true;
        foreach (var (name, popup) in registeredPopups)
        {
            var count = appStartCountPerPopup.GetValueOrDefault(name);
            // With a stored count of 2, a start that counts gives 3. One that does not gives 0 if
            // the popup resets, else 2.
            if (popup.IncrementAppStartCount()) popup.LogAppStartIncremented(++count);
            else if (popup.ResetAppStartCount()) count = 0;
            // Written even when nothing was counted, because ShowPopups needs an entry for each
            // registered popup it reaches.
            appStartCountPerPopup[name] = count;
        }

        Save();
    }

    public void IncrementGameStartCount() => gameStartCount++;

    /// <summary>A popup is asked only when those before it are done, since they may have answered its question.</summary>
    public async Task ShowPopups(string source)
    {
        var order = PopupsTriggerConfigHelper.PopupOrder();
        logger.Info?.Log($"ShowPopups(\"{source}\")");
        logger.Info?.Log($"Registered popups: {string.Join(", ", registeredPopups.Keys)}");
        logger.Info?.Log($"Popup order: {string.Join(", ", order)}");
        foreach (var name in order)
        {
            if (!registeredPopups.TryGetValue(name, out var popup))
            {
                logger.Info?.Log($"Popup \"{name}\" not registered");
                continue;
            }

            logger.Info?.Log($"ShouldShow \"{name}\"");
            // The indexer throws for a name without a count, so a popup registered after the
            // counting needs one from an earlier run.
            var isDue = popup.ShouldShow(new(appStartCountPerPopup[name], gameStartCount));
            logger.Info?.Log($"> Result: {isDue}");
            if (isDue) await popup.Show(source);
        }
    }

    /// <summary>For testers. The question of tracking has a count of its own.</summary>
    public void DebugSetAppStart(int newValue) => SetAppStart(name => name != IDFAPopup.PopupName, newValue);

    public void DebugSetIdfaAppStart(int newValue) => SetAppStart(name => name == IDFAPopup.PopupName, newValue);

    public void DebugChangeGameStartCounter(int newValue) => gameStartCount = newValue;

    static PopupManager CreateInstance()
    {
        var manager = new PopupManager();
        manager.Init();
        return manager;
    }

    void SetAppStart(Predicate<string> isMeant, int newValue)
    {
        // Changes only names that already have a count. The keys are copied first, so the loop
        // does not walk the dictionary it writes to.
        foreach (var name in appStartCountPerPopup.Keys.Where(name => isMeant(name)).ToList()) appStartCountPerPopup[name] = newValue;
        Save();
    }

    void Save() => PreferencesEx.SetObject(AppStartPerPopupPrefsKey, appStartCountPerPopup);

    sealed class Shared
    {
        public PopupManager? Instance { get; set; }
    }
}
