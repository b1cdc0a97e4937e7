using Engine;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Tiles;

/// <summary>A snapshot of one game for analytics. That of an unfinished game is kept while the game is in the background.</summary>
public sealed record GameStateData
{
    public string? GameType { get; set; } = "Classic";

    public GameStates State { get; set; }

    /// <summary>Counted from 1 in daily challenges too.</summary>
    public int LevelNumber { get; set; }

    public string? LevelHash { get; set; }

    public int GameSeed { get; set; }

    public bool IsSeedRestricted { get; set; }

    public int TileIconsCount { get; set; }

    public int GameDurationSecs { get; set; }

    public int MovesCount { get; set; }

    /// <summary>How often each power-up was used.</summary>
    public Dictionary<string, int>? PowerUpsUsage { get; set; }

    /// <summary>Milliseconds until the first tap, -1 before it.</summary>
    public int TimeToTap { get; set; }

    /// <summary>Milliseconds until the first match, -1 before it.</summary>
    public int TimeToMatch { get; set; }

    /// <summary>The chapters configuration or the scrapbook.</summary>
    public int GameConfigId { get; set; }

    /// <summary>Icon types added or removed to fit the player.</summary>
    public int TileTypesAdjustment { get; set; }

    public int RewardedPowerUpsReceived { get; set; }

    public int RewardedRevivesReceived { get; set; }

    public string? GameTypeFlow { get; set; }

    public LevelTypesData? LevelTypesData { get; set; }

    /// <summary>In tiles.</summary>
    [JsonConverter(typeof(SizeConverter))]
    public Int2 BoardDimensions { get; set; }

    public TileSize BoardTileSize { get; set; }

    public bool IsHardLevelVisuals { get; set; }

    // Where records stood before LevelTypesData existed.
    [JsonProperty]
    string? LevelType { get; set; }

    [JsonProperty]
    int Match4TilesInHand { get; set; }

    /// <summary>Coins the player had when the record was made.</summary>
    public int CurrencyBalance { get; set; }

    public int CurrencySpent { get; set; }

    public Dictionary<string, int>? TransactionAnalyticsData { get; set; }

    public Dictionary<string, object?>? LiveOpsAnalyticsData { get; set; }

    public GameStartData? GameStartData { get; set; }

    public string? GetLevelTypeBackwardCompatible() => LevelTypesData?.LevelType ?? LevelType;

    public void SetLevelTypeBackwardCompatible(string? levelType)
    {
        LevelType = LevelTypesData == null ? levelType : null;
        if (LevelTypesData != null) LevelTypesData.LevelType = levelType;
    }

    public int GetMatch4TilesInHandBackwardCompatible() => LevelTypesData?.Match4StateData?.Match4TilesInHand ?? Match4TilesInHand;

    sealed class SizeConverter : JsonConverter<Int2>
    {
        public override void WriteJson(JsonWriter writer, Int2 value, JsonSerializer serializer) =>
            new JObject { ["x"] = value.X, ["y"] = value.Y }.WriteTo(writer);

        public override Int2 ReadJson(JsonReader reader, Type objectType, Int2 existingValue, bool hasExistingValue, JsonSerializer serializer)
        {
            var size = JObject.Load(reader);
            return new(size.Value<int>("x"), size.Value<int>("y"));
        }
    }
}
