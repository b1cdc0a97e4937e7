/*
 * Fixes at the level's creation whether it counts for the event, which LevelExpressRewards reads
 * later.
 */
using Engine;

namespace Tiles;

public sealed class LevelExpressFactoryFromLevel(LevelExpressFacade facade) : IFactory<LevelExpress>
{
    public LevelExpress Create() => new(new() { IsActive = facade.IsPlayedInGame });
}
