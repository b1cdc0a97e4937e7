/*
 * Wraps the settings that the client sends with a goal. The constructor compares the payload with
 * the fields that the event kind requires, and GetCustomData parses it into the type that the
 * caller asks for, anew on each call.
 */
using Engine;
using Halvark;
using Halvark.LiveOpsClient;
using Newtonsoft.Json;

namespace Tiles;

/// <summary>What a goal says to the game, as text that only the game understands.</summary>
public sealed class LiveOpsObjectiveSettings
{
    readonly ObjectiveSettingsModel? settings;

    public LiveOpsObjectiveSettings(ObjectiveSettingsModel? settings)
    {
        this.settings = settings;
        if (settings is not { Payload: { Length: > 0 } payload, Key: { } key }) return;
        // A plain text search that reports the first absent name only; the object is still built,
        // so readers must cope with incomplete data.
        if (LiveOpsEventKinds.Find(key)?.GoalSettings.FirstOrDefault(field => !payload.Contains(field)) is { } missing)
            Log.Error($"Payload does not contain required field: {missing}");
    }

    public T? GetCustomData<T>() where T : class
    {
        if (settings == null) return null;
        try
        {
            if (JSON.Deserialize<T>(settings.Payload ?? "") is { } data) return data;
        }
        catch (JsonException e)
        {
            // Broken JSON is logged and then ends in null, just as missing settings do.
            Log.Exception(new InvalidDataException($"Exception when parsing liveOps objective payload: {settings.Key}", e));
        }

        return null;
    }
}
