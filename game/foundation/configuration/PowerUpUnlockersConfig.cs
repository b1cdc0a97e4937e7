/*
 * Keeps one unlocker for each of three power-ups and looks it up by id. JSON is filled into
 * prebuilt defaults, and validation then replaces an entry that is null or has complaints. Lookups
 * and validation both go through Field, which ties an id to its storage.
 */
using Newtonsoft.Json;

namespace Tiles;

/// <summary>The unlock settings of the power-ups, remote key "power_up_unlock_configs". What is not told keeps its default.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class PowerUpUnlockersConfig : ValidatableConfig
{
    const string Undo = PowerUpConstants.PowerUpUndo;
    const string Shuffle = PowerUpConstants.PowerUpShuffle;
    const string MagicMatch = PowerUpConstants.PowerUpMagicMatch;

    /// <summary>
    /// Reuse fills the existing default object: a remote entry with just level 5 still gives 2 free
    /// power-ups.
    /// </summary>
    [JsonProperty(Undo, ObjectCreationHandling = ObjectCreationHandling.Reuse)]
    PowerUpUnlockerConfig? undoUnlockerConfig = Default(Undo);

    [JsonProperty(Shuffle, ObjectCreationHandling = ObjectCreationHandling.Reuse)]
    PowerUpUnlockerConfig? shuffleUnlockerConfig = Default(Shuffle);

    [JsonProperty(MagicMatch, ObjectCreationHandling = ObjectCreationHandling.Reuse)]
    PowerUpUnlockerConfig? magicMatchUnlockerConfig = Default(MagicMatch);

    public IReadOnlyList<PowerUpUnlockerConfig> Unlockers => [.. PowerUpKinds.Lessons.Select(kind => GetUnlocker(kind.Id))];

    /// <summary>
    /// Covers a field set to null by the JSON. An unknown id does not reach the fallback, because
    /// Field throws first.
    /// </summary>
    public PowerUpUnlockerConfig GetUnlocker(string powerUp) => Field(powerUp) ?? Default(powerUp);

    [ValidationMethod]
    void ValidateUnlockers(Action<string> addErrorMessage)
    {
        foreach (var id in PowerUpKinds.All.Select(kind => kind.Id))
        {
            // The ref local makes the assignment at the end of the loop write to the field itself
            // and not to a copy.
            ref var unlocker = ref Field(id);
            var messages = unlocker?.Repair();
            // An empty list means the entry is fine. A null list means there was no unlocker,
            // which fails this pattern and so gets the default as well.
            if (messages is { Count: 0 }) continue;
            addErrorMessage($"{id} unlocker data is invalid!");
            foreach (var message in messages ?? []) addErrorMessage(message);
            // One message discards the whole entry: a shuffle unlocker with a good count but a
            // faulty level returns to level 3 with 2 free power-ups.
            unlocker = Default(id);
        }
    }

    ref PowerUpUnlockerConfig? Field(string powerUp)
    {
        switch (powerUp)
        {
            case Undo: return ref undoUnlockerConfig;
            case Shuffle: return ref shuffleUnlockerConfig;
            case MagicMatch: return ref magicMatchUnlockerConfig;
            default: throw new ArgumentException($"Can't get powerup unlocker of type {powerUp}", nameof(powerUp));
        }
    }

    /// <summary>
    /// The last arm stands for magic match: callers pass one of the three ids or have gone through
    /// Field, which rejects others.
    /// </summary>
    static PowerUpUnlockerConfig Default(string powerUp) => new()
    {
        Level = powerUp switch { Undo => 2, Shuffle => 3, _ => 4 },
        FreePowerUpCount = 2,
    };
}
