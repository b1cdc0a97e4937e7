/*
 * Builds the dictionaries that travel with a game's events. OfStart fills its own, while OfMiddle
 * and OfEnd extend the common one from Of; the Add methods write groups of keys that several of
 * them share. LevelTypesAnalytics is handed the unfinished payload, so a key written after that
 * call replaces one of the same name. Most numbers go through AnalyticsText and leave as text.
 */
using System.Globalization;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Tiles;

/// <summary>Puts a game's state into the payload of its events.</summary>
static class GamePayload
{
    /// <summary>What was received in a game, by item and by how it was paid.</summary>
    static readonly string[] ItemsPayloadKeys =
        [.. ((string[])["rewarded", "coins"]).SelectMany(paid => PowerUpKinds.All.Select(kind => $"{kind.Id}_{paid}").Append($"revive_{paid}"))];

    /// <summary>
    /// Has no score, length or moves, as Of does, but tells what the player starts with: coins,
    /// power-ups and boosters.
    /// </summary>
    public static Dictionary<string, object?> OfStart(GameStateData game, IInventory inventory)
    {
        var payload = new Dictionary<string, object?>
        {
            ["level"] = AnalyticsText.Of(game.LevelNumber),
            ["game_subtype"] = game.LevelHash,
            ["seed"] = AnalyticsText.Of(game.GameSeed),
            ["difficulty"] = AnalyticsText.Of(game.TileIconsCount),
            ["game_config_id"] = AnalyticsText.Of(game.GameConfigId),
        };
        AddLook(payload, game);
        payload["currency_balance"] = AnalyticsText.Of(game.CurrencyBalance);
        // A dictionary of counts, not a text like most of the other values.
        payload["powerup_inventory"] = GetPowerupInventory(inventory);
        AddBoosters(payload, game.GameStartData);
        AddTileTypesAdjustment(payload, game);
        LevelTypesAnalytics.UpdateGameStartPayload(game, payload);
        payload["is_seed_restricted"] = game.IsSeedRestricted;
        // The start takes only the Start keys of each event kind; the Later keys belong to OfEnd.
        AddLiveOps(payload, game, LiveOpsEventKinds.All.Select(kind => kind.GameKeys.Start));
        return payload;
    }

    /// <summary>What the middle, the end and the first-time events have in common.</summary>
    public static Dictionary<string, object?> Of(GameStateData game)
    {
        var payload = new Dictionary<string, object?>
        {
            ["level"] = AnalyticsText.Of(game.LevelNumber),
            ["game_subtype"] = game.LevelHash,
            ["seed"] = AnalyticsText.Of(game.GameSeed),
            ["difficulty"] = AnalyticsText.Of(game.TileIconsCount),
            ["score"] = "",
            ["game_length"] = AnalyticsText.Of(game.GameDurationSecs),
            ["move_count"] = AnalyticsText.Of(game.MovesCount),
            ["details"] = new JObject
            {
                ["time_to_tap"] = AnalyticsText.Of(game.TimeToTap),
                ["time_to_match"] = AnalyticsText.Of(game.TimeToMatch),
            }.ToString(Formatting.None),
            ["game_config_id"] = AnalyticsText.Of(game.GameConfigId),
            ["powerup_rewarded"] = AnalyticsText.OfCount(game.RewardedPowerUpsReceived),
        };
        AddLook(payload, game);
        // Each power-up gets its key. Two uses give "2"; none, or a game without usage data, gives
        // an empty text and not "0".
        foreach (var id in PowerUpConstants.PowerUps) payload[id] = AnalyticsText.OfCount(game.PowerUpsUsage?.GetValueOrDefault(id) ?? 0);
        return payload;
    }

    public static Dictionary<string, object?> OfMiddle(GameStateData game)
    {
        var payload = Of(game);
        payload["is_seed_restricted"] = game.IsSeedRestricted;
        LevelTypesAnalytics.UpdateGameMidPayload(game, payload);
        return payload;
    }

    /// <summary>
    /// Reads the inventory and the balance when called, so changes that should count must be made
    /// before.
    /// </summary>
    public static Dictionary<string, object?> OfEnd(GameStateData game, Halvark.GameEndReason reason, IInventory inventory)
    {
        var payload = Of(game);
        payload["powerup_inventory"] = GetPowerupInventory(inventory);
        AddTileTypesAdjustment(payload, game);
        LevelTypesAnalytics.UpdateGameEndPayload(reason, game, payload);
        payload["currency_balance"] = AnalyticsText.Of(game.CurrencyBalance);
        payload["currency_spent"] = AnalyticsText.Of(game.CurrencySpent);
        // Without transaction data the item keys and the live event keys are both left out, not
        // sent empty.
        if (game.TransactionAnalyticsData is { } items)
        {
            // Each known key is written: one that is missing in the data gives an empty text,
            // while a stored 0 gives "0".
            foreach (var key in ItemsPayloadKeys) payload[key] = items.TryGetValue(key, out var count) ? AnalyticsText.Of(count) : "";
            AddLiveOps(payload, game, LiveOpsEventKinds.All.SelectMany(kind => kind.GameKeys.Later));
        }

        AddBoosters(payload, game.GameStartData);
        payload["is_seed_restricted"] = game.IsSeedRestricted;
        return payload;
    }

    /// <summary>
    /// Each kind has an entry whatever its count. The ids must differ, or ToDictionary throws.
    /// </summary>
    public static Dictionary<string, int> GetPowerupInventory(IInventory inventory) =>
        PowerUpKinds.All.ToDictionary(kind => kind.Id, kind => inventory.GetItemCount(kind.Id));

    static void AddLook(Dictionary<string, object?> payload, GameStateData game)
    {
        payload["random_level"] = AnalyticsText.Of(TileGameAnalytics.IsRandomLevel(game.GameTypeFlow));
        // Columns by rows as X and Y give them: 7 and 9 become "7x9".
        payload["grid_dimension"] = $"{game.BoardDimensions.X}x{game.BoardDimensions.Y}";
        // A flag in spite of its name: "True" for any size but Normal.
        payload["tiles_size"] = AnalyticsText.Of(game.BoardTileSize != TileSize.Normal);
        payload["hard_level"] = AnalyticsText.Of(game.IsHardLevelVisuals);
    }

    static void AddBoosters(Dictionary<string, object?> payload, GameStartData? start)
    {
        // Unlike the power-ups, a booster that was not used says "0", and so does each one when
        // there is no start data.
        foreach (var id in BoosterConstants.Boosters) payload[id] = start?.BoostersStartData.BoostersUsed.GetValueOrDefault(id) == true ? "1" : "0";
    }

    static void AddTileTypesAdjustment(Dictionary<string, object?> payload, GameStateData game)
    {
        // A missing level type counts as Classic, because MakeGameStateAnalyticsCompliant clears
        // exactly that one. Where the flow is not supported the key is absent.
        if (DdaHelper.IsLevelSupportedDdaFlow(game.GameTypeFlow, game.GetLevelTypeBackwardCompatible() ?? LevelType.Classic))
            payload["tile_types_adjustment"] = AnalyticsText.Of(game.TileTypesAdjustment);
    }

    static void AddLiveOps(Dictionary<string, object?> payload, GameStateData game, IEnumerable<string> keys)
    {
        foreach (var key in keys)
        {
            // A key the game does not have is left out, and one with a null value is sent as null.
            // The rest becomes text in the invariant culture, so 1.5 is "1.5" everywhere.
            if (game.LiveOpsAnalyticsData?.TryGetValue(key, out var value) == true) payload[key] = value == null ? null : Convert.ToString(value, CultureInfo.InvariantCulture);
        }
    }
}
