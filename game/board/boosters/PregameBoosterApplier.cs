namespace Tiles;

public sealed class PregameBoosterApplier(BoostersProvider boostersProvider, GameEvents gameEvents, Blocks blocks)
{
    const string ApplyingBoostersTilesBlockReason = "applying_boosters";

    /// <summary>Applies one booster after the other. No tile can be tapped until the last one has played out.</summary>
    public async Task ApplyPregameBoosters(IReadOnlyList<string>? boosterTypesToApply)
    {
        if (boosterTypesToApply == null) return;
        var block = blocks.TileInputBlocks.AllTilesBlock;
        block.Block(ApplyingBoostersTilesBlockReason);
        try
        {
            foreach (var type in boosterTypesToApply)
            {
                if (boostersProvider.Get(type)?.Use() == true) await gameEvents.InvokeBoosterApplied(type);
            }
        }
        finally
        {
            block.Unblock(ApplyingBoostersTilesBlockReason);
        }
    }
}
