using Engine;
using Halvark;
using Halvark.LiveOpsClient;
using Newtonsoft.Json;

namespace Tiles;

/// <summary>What a goal says to the game, as text that only the game understands.</summary>
public sealed class LiveOpsObjectiveSettings
{
    static readonly Dictionary<string, string[]> RequiredFields = new()
    {
        [LiveOpsEventTypes.GoldenTileEventTypeKey] = ["confirmation_popup_enabled", "min_amount_golden_tiles", "max_amount_golden_tiles"],
        [LiveOpsEventTypes.LevelExpressEventTypeKey] = ["confirmation_popup_enabled", "progression_popup"],
    };

    readonly ObjectiveSettingsModel? settings;

    public LiveOpsObjectiveSettings(ObjectiveSettingsModel? settings)
    {
        this.settings = settings;
        if (settings is not { Payload: { Length: > 0 } payload, Key: { } key }) return;
        if (RequiredFields.GetValueOrDefault(key)?.FirstOrDefault(field => !payload.Contains(field)) is { } missing)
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
            Log.Exception(new InvalidDataException($"Exception when parsing liveOps objective payload: {settings.Key}", e));
        }

        return null;
    }
}
