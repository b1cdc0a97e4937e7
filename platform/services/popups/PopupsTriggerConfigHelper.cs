using Halvark.Logging;

namespace Halvark;

/// <summary>Asks the remote configuration when a popup is due. It is read anew each time, so that an update counts at once.</summary>
public static class PopupsTriggerConfigHelper
{
    const string Key = "popups";

    static ILogger Logger => LoggerFactory.Default.GetLogger(LoggingConstants.SdkTag, PopupManager.Tag);

    public static PopupTriggerConfig? GetConfig() => SDK.RemoteConfig.GetObject<PopupTriggerConfig>(Key);

    public static List<string> PopupOrder() => [.. (GetConfig()?.Order ?? []).OfType<string>()];

    public static bool CanShowPopup(string popupName, TriggerCondition condition)
    {
        foreach (var allowed in GetConfig()?.PopupTriggers?.GetValueOrDefault(popupName)?.Conditions ?? [])
        {
            var (appStarts, gameStarts) = (allowed?.AppStart ?? [], allowed?.GameStart ?? []);
            Logger.Info?.Log(
                $"> AppStart: {condition.AppStart} in [{string.Join(", ", appStarts)}], GameStart: {condition.GameStart} in [{string.Join(", ", gameStarts)}]");
            if (appStarts.Contains(condition.AppStart) && gameStarts.Contains(condition.GameStart)) return true;
        }

        return false;
    }

    /// <summary>How often the application was started with this popup, and how many games have been started since.</summary>
    public readonly record struct TriggerCondition(int AppStart, int GameStart)
    {
        public override string ToString() => $"AppStart: {AppStart}, GameStart: {GameStart}";
    }
}
