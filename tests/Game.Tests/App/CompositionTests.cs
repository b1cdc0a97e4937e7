/*
 * Checks the wiring of the program: the recipes of the scenes leave no request unbound, game flows
 * know their ad placements, and objects made by the factory during play are given their services.
 */
using Engine;

namespace Tiles.Tests;

public class CompositionTests
{
    [Fact]
    public void Everything_that_is_asked_for_is_bound()
    {
        using var host = new TestHost();
        var missing = host.FindMissing(ProjectScene.Recipe, MetaScene.Recipe, GameScene.Recipe, GameScene.Sandbox);
        // The missing bindings become the failure message, one on each line.
        Assert.True(missing.Count == 0, string.Join('\n', missing));
    }

    [Fact]
    public void Every_game_flow_has_its_ads()
    {
        using var game = new RunningGame();
        var flows = game.Get<GameTypeFlowHelperProvider>();
        string[] names = [GameTypeFlow.SagaSequential, GameTypeFlow.SagaRandom, GameTypeFlow.DcCurrentScrapbook, GameTypeFlow.DcPastScrapbook];
        Assert.Equal(
            ["saga_to_game", "random_saga_to_game", "dc_scrap_to_game", "dc_scrap_to_game"],
            names.Select(name => flows.Get(name).AdPlacements.HomeToGame));
    }

    [Fact]
    public void What_is_made_while_the_game_runs_gets_its_services()
    {
        using var game = new RunningGame();
        Assert.Same(game.Get<Blocks>(), game.Get<SimpleFactory>().Create<Asker>().Blocks);
    }

    sealed class Asker
    {
        /// <summary>
        /// Nothing here assigns the field; the factory must fill it, and null! only quiets the
        /// compiler.
        /// </summary>
        [Service] readonly Blocks blocks = null!;

        public Blocks Blocks => blocks;
    }
}
