using Newtonsoft.Json;

namespace Tiles;

/// <summary>The help that a player needed in a level, over all games of it.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class LevelUsageData
{
    [JsonProperty("u")]
    public int UndoUsage { get; set; }

    [JsonProperty("m")]
    public int MagicMatchUsage { get; set; }

    [JsonProperty("s")]
    public int ShuffleUsage { get; set; }

    /// <summary>Revives that were given for a video.</summary>
    [JsonProperty("rv")]
    public int RevivesUsage { get; set; }

    /// <summary>Games that were lost or left.</summary>
    [JsonProperty("rt")]
    public int RetryUsage { get; set; }

    public void AppendNewUsages(GameStateData gameStateData)
    {
        foreach (var kind in PowerUpKinds.All) kind.AddUsage(this, gameStateData.PowerUpsUsage?.GetValueOrDefault(kind.Id) ?? 0);
        RevivesUsage += gameStateData.RewardedRevivesReceived;
    }
}
