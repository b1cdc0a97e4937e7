/*
 * Stores usage data in packs of 20 levels, each pack under its own key in the lifetime storage.
 * Access goes through GetEntry and GetPack, which loads a pack when it is first needed and then
 * serves it from the cache. Changes are made to the cached objects and reach the storage only when
 * SavePack writes the whole pack.
 */
using Halvark;

namespace Tiles;

/// <summary>Keeps the levels of the map for good.</summary>
public sealed class LevelUsageJournal : ILevelUsageJournal
{
    readonly Dictionary<int, LevelUsagePack> cachedLevelUsagePacks = [];
    /// <summary>
    /// The cache knows only the packs loaded since it was last emptied, so ClearJournal goes by
    /// this number to reach the stored ones.
    /// </summary>
    readonly PreferenceValueInt maxLevelUsagePackEverRequested = new("kvq_max_level_usage_pack_ever_requested");

    public string GameTypeFlow => Tiles.GameTypeFlow.SagaSequential;

    public void AddLevelUsagesFromGameState(GameStateData gameStateData)
    {
        GetLevelUsageData(gameStateData.LevelNumber, createIfMissing: true)!.AppendNewUsages(gameStateData);
        SavePack(gameStateData.LevelNumber);
    }

    public void AddRetry(int levelNumber, int amount)
    {
        GetLevelUsageData(levelNumber, createIfMissing: true)!.RetryUsage += amount;
        SavePack(levelNumber);
    }

    public LevelUsageData? GetLevelUsageData(int levelNumber, bool createIfMissing)
    {
        // Levels count from 1; level 0 would give the array index -1.
        if (levelNumber < 1) return null;
        // A reference into the pack's array, so the assignment below puts the new entry into the
        // cached pack. Nothing is saved here; that is left to the methods that change the data.
        ref var usage = ref GetEntry(levelNumber);
        if (createIfMissing) usage ??= new();
        return usage;
    }

    public void SetLevelUsageData(int levelNumber, LevelUsageData data)
    {
        GetEntry(levelNumber) = data;
        SavePack(levelNumber);
    }

    public void ClearJournal()
    {
        for (var id = 0; id <= maxLevelUsagePackEverRequested; id++) Storage.Lifetime.Delete(GetKey(id));
        cachedLevelUsagePacks.Clear();
    }

    static string GetKey(int packId) => $"kvq_past_levels_usages_{packId}";

    /// <summary>
    /// Levels 1 to 20 are in pack 0; level 21 is the first entry of pack 1.
    /// </summary>
    static int GetPackId(int levelNumber) => (levelNumber - 1) / LevelUsagePack.UsagesInPack;

    ref LevelUsageData? GetEntry(int levelNumber) =>
        ref GetPack(GetPackId(levelNumber)).LevelUsages[(levelNumber - 1) % LevelUsagePack.UsagesInPack];

    LevelUsagePack GetPack(int id)
    {
        if (cachedLevelUsagePacks.TryGetValue(id, out var pack)) return pack;
        if (id > maxLevelUsagePackEverRequested) maxLevelUsagePackEverRequested.Value = id;
        pack = Storage.Lifetime.Load<LevelUsagePack>(GetKey(id));
        // A pack that is missing or has an array of another length is replaced by an empty one, so
        // that the index from GetEntry fits.
        if (pack is not { LevelUsages.Length: LevelUsagePack.UsagesInPack }) pack = new();
        return cachedLevelUsagePacks[id] = pack;
    }

    void SavePack(int levelNumber)
    {
        var id = GetPackId(levelNumber);
        Storage.Lifetime.Save(GetKey(id), GetPack(id));
    }
}
