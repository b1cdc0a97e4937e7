/*
 * Registers the level type services; LevelTypeGameRules is eager because its constructor
 * subscribes to the games.
 */
using Engine;

namespace Tiles;

public sealed class LevelTypesInstaller : IInstaller
{
    public void Install(Container container)
    {
        container.Single<LevelTypeConfigs>();
        container.Single<LevelTypeGameRules>().Eager();
    }
}
