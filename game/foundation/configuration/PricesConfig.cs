/*
 * Keeps a price table for each item, mapping a currency or quantity key to an amount, and finds
 * the table for an item id. Remote JSON is merged into prefilled tables. Validation first puts
 * built-in tables where one is missing, then hands each table to the validator for its kind of
 * item. Callers get the tables held here, so they see what validation left in them.
 */
using Engine;
using Newtonsoft.Json;

namespace Tiles;

/// <summary>What items cost, remote key "prices". A remote table changes only the entries it names.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class PricesConfig : ValidatableConfig
{
    /// <summary>
    /// With Reuse the deserializer adds to the prefilled table: a coin entry overwrites the 20, and
    /// an entry under another key is put beside it.
    /// </summary>
    [JsonProperty(InventoryItemIds.PowerUpUndo, ObjectCreationHandling = ObjectCreationHandling.Reuse)]
    public Dictionary<string, int> PowerUpUndoPrices { get; set; } = Table(PowerUpPriceValidator.DefaultPricePowerUpUndoCoins);

    [JsonProperty(InventoryItemIds.PowerUpMagicMatch, ObjectCreationHandling = ObjectCreationHandling.Reuse)]
    public Dictionary<string, int> PowerUpMagicMatchPrices { get; set; } = Table(PowerUpPriceValidator.DefaultPricePowerUpMagicMatchCoins);

    [JsonProperty(InventoryItemIds.PowerUpShuffle, ObjectCreationHandling = ObjectCreationHandling.Reuse)]
    public Dictionary<string, int> PowerUpShufflePrices { get; set; } = Table(PowerUpPriceValidator.DefaultPricePowerUpShuffleCoins);

    [JsonProperty(InventoryItemIds.Revive, ObjectCreationHandling = ObjectCreationHandling.Reuse)]
    public Dictionary<string, int> ItemRevivePrices { get; set; } = Table(RevivePriceValidator.DefaultPriceReviveCoins);

    [JsonProperty(InventoryItemIds.TileTransformBooster, ObjectCreationHandling = ObjectCreationHandling.Reuse)]
    public Dictionary<string, int> BoosterTileTransformPrices { get; set; } = BoosterTable();

    [JsonProperty(InventoryItemIds.TileDestructionBooster, ObjectCreationHandling = ObjectCreationHandling.Reuse)]
    public Dictionary<string, int> BoosterTileDestructionPrices { get; set; } = BoosterTable();

    /// <summary>
    /// Returns the stored table itself for a known item, as a read-only view and not a copy. An
    /// unknown id still gets a price.
    /// </summary>
    public IReadOnlyDictionary<string, int> GetPricesForItemType(string type)
    {
        switch (type)
        {
            case InventoryItemIds.Revive: return ItemRevivePrices;
            case InventoryItemIds.TileTransformBooster: return BoosterTileTransformPrices;
            case InventoryItemIds.TileDestructionBooster: return BoosterTileDestructionPrices;
            default:
                // Power-ups have no case of their own here: the kind found by id picks its prices
                // from this config.
                if (PowerUpKinds.Find(type) is { } kind) return kind.Prices(this);
                // The exception is handed to the log and not thrown by this line, so the caller
                // goes on with a new table that holds the default coin price.
                Log.Exception(new ArgumentOutOfRangeException(nameof(type), type, null));
                return Table(BasePriceValidator.DefaultPriceInCoins);
        }
    }

    [ValidationMethod]
    void ValidatePrices(Action<string> addErrorMessage)
    {
        // A fresh instance supplies the built-in tables, since those of this instance may already
        // have been changed by remote values.
        var builtIn = new PricesConfig();
        PowerUpUndoPrices = Present(PowerUpUndoPrices, builtIn.PowerUpUndoPrices, addErrorMessage);
        PowerUpMagicMatchPrices = Present(PowerUpMagicMatchPrices, builtIn.PowerUpMagicMatchPrices, addErrorMessage);
        PowerUpShufflePrices = Present(PowerUpShufflePrices, builtIn.PowerUpShufflePrices, addErrorMessage);
        ItemRevivePrices = Present(ItemRevivePrices, builtIn.ItemRevivePrices, addErrorMessage);
        // The booster tables are replaced just when null, and without a message. An empty one goes
        // on to its validator.
        BoosterTileTransformPrices ??= builtIn.BoosterTileTransformPrices;
        BoosterTileDestructionPrices ??= builtIn.BoosterTileDestructionPrices;

        // Runs after the replacements above, because the validators are built on the tables and
        // must not receive null. The cast gives the bracketed list its type, which foreach could
        // not infer.
        foreach (var validator in (BasePriceValidator[])
        [
            new PowerUpPriceValidator(PowerUpUndoPrices),
            new PowerUpPriceValidator(PowerUpMagicMatchPrices),
            new PowerUpPriceValidator(PowerUpShufflePrices),
            new RevivePriceValidator(ItemRevivePrices),
            new BoosterPriceValidator(BoosterTileTransformPrices),
            new BoosterPriceValidator(BoosterTileDestructionPrices),
        ])
        {
            validator.Validate(dryRun: false);
        }
    }

    static Dictionary<string, int> Present(Dictionary<string, int>? prices, Dictionary<string, int> builtIn, Action<string> addErrorMessage)
    {
        // An empty JSON object does not end up here, as the prefilled entries survive the merge.
        // An explicit null in the JSON does.
        if (prices is { Count: > 0 }) return prices;
        addErrorMessage("Price collection is empty.");
        return builtIn;
    }

    static Dictionary<string, int> Table(int coins) => new() { [InventoryItemIds.Coins] = coins };

    /// <summary>
    /// A booster is priced as a pair, the coins to pay and the quantity, so its table needs both
    /// entries.
    /// </summary>
    static Dictionary<string, int> BoosterTable() => new()
    {
        [InventoryItemIds.Coins] = BoosterPriceValidator.DefaultBoosterPriceInCoins,
        [TileGameConfigConstants.KeyQuantity] = BoosterPriceValidator.DefaultBoosterQuantity,
    };
}
