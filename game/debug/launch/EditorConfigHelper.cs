using System.Globalization;
using Engine;

namespace Tiles;

/// <summary>Brings the gift that the launch arguments ask for, once the first screen is there.</summary>
public sealed class EditorConfigHelper(EditorConfig editorConfig, AppEvents appEvents, DailyGiftFlow dailyGiftFlow, IGameServer gameServer, Clock clock) : IInitializable
{
    public void Initialize() => appEvents.FirstScreenRendered += OnFirstScreenRendered;

    void OnFirstScreenRendered()
    {
        appEvents.FirstScreenRendered -= OnFirstScreenRendered;
        if (editorConfig.DailyGiftPayload.Count == 0) return;
        if (!gameServer.DebugMode)
        {
            Log.Warning("Gifts come from the launch arguments in debug mode only.");
            return;
        }

        var payload = editorConfig.DailyGiftPayload.ToDictionary(item => item.Key, object (item) => item.Value.ToString(CultureInfo.InvariantCulture));

        // Each notification is opened only once.
        dailyGiftFlow.OnPushNotificationOpened(new($"launch {clock.GetUtcNow().Ticks}", null, payload));
    }
}
