using Engine;

namespace Tiles;

public sealed class BoostersCheats(
    BoostersProvider boostersProvider, BoostersUnlockerProvider boostersUnlockerProvider, PregameBoosterApplier pregameBoosterApplier, IInventory inventory)
{
    bool isBoosterAnimationPlaying;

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

    /// <summary>In the game that runs, with a booster that is added for it.</summary>
    public async Task ApplyBooster(string boosterType)
    {
        if (isBoosterAnimationPlaying)
        {
            Log.Warning("Booster animation is still playing");
            return;
        }

        isBoosterAnimationPlaying = true;
        try
        {
            inventory.Add(boosterType, 1);
            await pregameBoosterApplier.ApplyPregameBoosters([boosterType]);
        }
        finally
        {
            isBoosterAnimationPlaying = false;
        }
    }
}
