using Engine;

namespace Tiles;

/// <summary>Takes one of the level's seeds, or any when it has none.</summary>
public sealed class SeedProviderRandom(IGameModel gameModel) : ISeedProvider
{
    const int SeedsCount = 1000;

    readonly Random random = new(App.Current.Clock.GetUtcNow().Millisecond);

    public int GetSeed(out bool isSeedRestricted)
    {
        isSeedRestricted = true;
        if (gameModel.IsTutorialActive) return TileGameConfig.Tutorial2Config.Seed;
        if (gameModel.Level is { Seeds: { Length: > 0 } seeds }) return seeds[random.Next(seeds.Length)];
        isSeedRestricted = false;
        return random.Next(SeedsCount);
    }
}
