using Halvark.UI.DebugElements;

namespace Tiles;

public sealed class DebugSubviewBoostersModel(DebugInputProcessingHelper inputHelper, BoostersCheats boostersCheats) : IDebugSubviewModel
{
    public DebugSubviewOrderInTab OrderInTab => DebugSubviewOrderInTab.Boosters;

    static BoosterUnlockersConfig? UnlockConfigs => TileGameConfig.BoostersConfig.UnlockConfigs;

    public bool ShouldShow() => UnlockConfigs?.AnyConfigEnabled() == true;

    public IReadOnlyList<IElementModel> GetSubview()
    {
        List<IElementModel> lines = [Lines.Gap, Lines.Text("Pre-Game Boosters"), Lines.Button("Unlock All pre-game boosters", boostersCheats.UnlockAllBoosters)];
        if (UnlockConfigs?.TransformUnlockerConfig is { Enabled: true })
        {
            lines.Add(inputHelper.Count("Tile Transform", BoosterConstants.BoosterTransform));
            lines.Add(Lines.Number("Icons number to Transform", boostersCheats.TransformBoosterTileIconCount, count => boostersCheats.TransformBoosterTileIconCount = count));
        }

        if (UnlockConfigs?.DestructionUnlockerConfig is { Enabled: true }) lines.Add(inputHelper.Count("Tile Destruction", BoosterConstants.BoosterDestruction));
        return lines;
    }
}
