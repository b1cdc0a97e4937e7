/*
 * Converts between a Level and the line of JSON that stores it. Write fills in what the converter
 * is not relied on for, strips the layout, hashes it and only then serializes the record. Read
 * goes the other way and returns both the raw record and the level, since LevelCheck needs both.
 */
using System.Security.Cryptography;
using System.Text;
using Halvark;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Tiles;

namespace Levels;

/// <summary>Levels as the records that the game reads.</summary>
sealed class LevelRecords
{
    const string MakerVersion = "1";

    /// <summary>
    /// Nulls, zeros and false are left out, so setting a field to one of them removes it from the
    /// line.
    /// </summary>
    static readonly JsonSerializerSettings Compact = new() { DefaultValueHandling = DefaultValueHandling.Ignore, NullValueHandling = NullValueHandling.Ignore };

    readonly LevelConverter converter;

    public LevelRecords()
    {
        var noGame = new NoGame();
        converter = new(new(new(), new(), noGame, new(noGame)));
    }

    public string Write(Level level, Reward[] rewards)
    {
        var record = converter.ConvertToLevelConfig(level, MakerVersion);
        record.IsValid = true;
        record.Position = level.Id;
        record.Seeds = level.Seeds;
        record.Rewards = rewards.Length == 0 ? null : rewards;
        // Fractions become whole percentages, 0.35 to 35, and rounding drops the small errors of
        // float.
        record.GoalsSchemaConfig = level.GoalsSchema is { } goals
            ? new() { OverallMultiplier = MathF.Round(100 * goals.OverallMultiplier), GoalWeights = [.. goals.GoalWeights.Select(weight => MathF.Round(100 * weight))] }
            : null;
        record.TeleportingTilesSchemaConfig = level.TeleportingTilesSchema is { } teleporting
            ? new() { TapCountToTeleport = teleporting.TapCountToTeleport, Mode = teleporting.Mode }
            : null;

        var layout = record.LayoutConfig!;
        if (layout.CustomDataStacks!.Count == 0) layout.CustomDataStacks = null;
        // These fields vanish from the line and from the hash, so this must come before both.
        foreach (var layer in layout.Layers!) (layer.CellsRle, layer.Width, layer.Height) = (null, 0, 0);
        // Only the layout is hashed: other seeds, rewards or goals leave the hash as it is.
        record.ContentHash = Hash(JsonConvert.SerializeObject(layout, Compact));
        return JsonConvert.SerializeObject(record, Compact);
    }

    /// <summary>
    /// Broken JSON throws, while a level that could not be converted is for the caller to detect by
    /// IsValid.
    /// </summary>
    public (LevelConfig Record, Level Level) Read(string line)
    {
        var record = JsonConvert.DeserializeObject<LevelConfig>(line) ?? throw new InvalidDataException("An empty line stands for a level.");
        return (record, converter.ConvertFromLevelConfig(record));
    }

    public static JToken ToJson(Reward[] rewards) => JArray.FromObject(rewards, JsonSerializer.Create(Compact));

    /// <summary>
    /// Gives 64 lower-case hex digits. LevelFolder uses it for whole packs too.
    /// </summary>
    public static string Hash(string text) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text)));
}
