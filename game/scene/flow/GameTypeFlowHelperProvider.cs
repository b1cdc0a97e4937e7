/*
 * Finds flow helpers by name; duplicate names throw at construction, unknown ones in Get.
 */
namespace Tiles;

public sealed class GameTypeFlowHelperProvider(GameTypeFlowHelper[] helpers)
{
    readonly Dictionary<string, GameTypeFlowHelper> helpers = helpers.ToDictionary(helper => helper.GameTypeFlow);

    public GameTypeFlowHelper Get(string gameTypeFlow) => helpers[gameTypeFlow];
}
