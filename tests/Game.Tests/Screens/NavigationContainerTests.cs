/*
 * Checks that blocking input through the container reaches the front stack alone at first, and the
 * scene's stack too once a handler has registered it. Disposing the handler takes the scene's
 * stack out again.
 */
using Engine;

namespace Tiles.Tests;

public class NavigationContainerTests
{
    [Fact]
    public void All_stacks_are_blocked_together_whether_or_not_a_scene_is_loaded()
    {
        using var host = new TestHost();
        var (front, scene) = (new TileGameFrontNavigation(), new TileGameNavigation());
        var navigations = new NavigationContainer(front, new());

        navigations.BlockAllNavigations(true, "gift");
        Assert.False(front.InputEnabled);
        navigations.BlockAllNavigations(false, "gift");

        var handler = new NavigationProviderHandler(navigations, scene);
        handler.Initialize();
        // Reasons are not counted: "gift" is set twice and lifted once, after which only "level"
        // still blocks. With a count, input would stay off at the end.
        navigations.BlockAllNavigations(true, "gift");
        navigations.BlockAllNavigations(true, "gift");
        navigations.BlockAllNavigations(true, "level");
        navigations.BlockAllNavigations(false, "gift");
        Assert.Equal((false, false), (front.InputEnabled, scene.InputEnabled));

        navigations.BlockAllNavigations(false, "level");
        Assert.Equal((true, true), (front.InputEnabled, scene.InputEnabled));

        handler.Dispose();
        Assert.Null(navigations.SceneNavigation);
    }
}
