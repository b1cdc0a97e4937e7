/*
 * Supplies the boards with seeds. GetSeed gives the random provider's answer in normal play and
 * the stored preference in debug play, which a running tutorial switches off. Initialize
 * subscribes to started games and pushes the debug info screen for them in that same mode.
 */
using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>Gives the boards their seeds: the normal ones, or in debug play the one that a tester has chosen.</summary>
public sealed class TileGameDebug(Lazy<IGameProcess> gameProcess, INavigation navigation, SeedProviderRandom seedProvider, GameModel gameModel)
    : ISeedProvider, IInitializable
{
    const string GameSeedKey = "game_seed";
    const int NoSeed = -1;

    readonly PreferenceValueInt storedSeed = new(GameSeedKey, NoSeed);

    public bool IsDebugPlayMode => !gameModel.IsTutorialActive && TileGameConfig.EnableDebugPlay;

    public int Seed
    {
        get => storedSeed;
        set => storedSeed.Value = value;
    }

    public void Initialize() => gameProcess.Value.GameStarted += _ =>
    {
        if (IsDebugPlayMode) navigation.Push<DebugPlayInfoScreen>();
    };

    public int GetSeed(out bool isSeedRestricted)
    {
        // The random provider is asked in debug play too, but its seed and its flag are then both
        // replaced.
        var seed = seedProvider.GetSeed(out isSeedRestricted);
        if (!IsDebugPlayMode) return seed;
        isSeedRestricted = true;
        return Seed;
    }
}
