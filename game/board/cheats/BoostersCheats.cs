namespace Tiles;

public sealed class BoostersCheats(
    BoostersProvider boostersProvider, BoostersUnlockerProvider boostersUnlockerProvider, PregameBoosterApplier pregameBoosterApplier, IInventory inventory)
{
    /// <summary>How many icons the transform booster replaces. It counts until the settings are read again.</summary>
    public int TransformBoosterTileIconCount
    {
        get => TileGameConfig.BoostersConfig.TransformConfig?.IconNumber ?? 0;
        set
        {
            if (TileGameConfig.BoostersConfig.TransformConfig is { } config) config.IconNumber = value;
        }
    }

    public void UnlockAllBoosters()
    {
        foreach (var booster in boostersProvider.AllBoosters) boostersUnlockerProvider.Get(booster)?.Unlock();
    }

    public Task ApplyBooster(string[] boosterTypes) => pregameBoosterApplier.ApplyPregameBoosters(boosterTypes);

    public void AddBoostersToInventory(string boosterType, int count) => inventory.Add(boosterType, count);
}
