/*
 * Builds the booster section of the Game Flow tab from the unlock configs: a button that unlocks
 * the boosters, then lines for each of the two boosters whose config is enabled. Applying one goes
 * back to the game screen first and then runs the cheat without waiting for it.
 */
using Engine;
using Halvark.UI;
using Halvark.UI.DebugElements;

namespace Tiles;

public sealed class DebugSubviewBoostersModel(
    DebugInputProcessingHelper inputHelper, BoostersCheats boostersCheats, IGameModel gameModel, INavigation navigation) : IDebugSubviewModel
{
    public DebugSubviewOrderInTab OrderInTab => DebugSubviewOrderInTab.Boosters;

    static BoosterUnlockersConfig? UnlockConfigs => TileGameConfig.BoostersConfig.UnlockConfigs;

    /// <summary>
    /// Without a config the comparison gives false, and the section is hidden.
    /// </summary>
    public bool ShouldShow() => UnlockConfigs?.AnyConfigEnabled() == true;

    public IReadOnlyList<IElementModel> GetSubview()
    {
        List<IElementModel> lines = [Lines.Gap, Lines.Text("Pre-Game Boosters"), Lines.Button("Unlock All pre-game boosters", boostersCheats.UnlockAllBoosters)];
        if (UnlockConfigs?.TransformUnlockerConfig is { Enabled: true })
        {
            AddBooster("Tile Transform", BoosterConstants.BoosterTransform);
            lines.Add(Lines.Number("Icons number to Transform", boostersCheats.TransformBoosterTileIconCount, count => boostersCheats.TransformBoosterTileIconCount = count));
        }

        if (UnlockConfigs?.DestructionUnlockerConfig is { Enabled: true }) AddBooster("Tile Destruction", BoosterConstants.BoosterDestruction);
        return lines;

        void AddBooster(string name, string type)
        {
            // There is no board to apply a booster to until a game runs, but the count can be
            // edited at any time.
            if (gameModel.Game != null) lines.Add(Lines.Button($"Apply {name}", () => Apply(type)));
            lines.Add(inputHelper.Count(name, type));
        }
    }

    /// <summary>The board must be seen.</summary>
    void Apply(string type)
    {
        navigation.PopTo<GameScreen>();
        boostersCheats.ApplyBooster(type).Forget();
    }
}
