using Engine;

namespace Tiles.Tests;

public class CompositionTests
{
    [Fact]
    public void Everything_that_is_asked_for_is_bound()
    {
        using var host = new TestHost();
        var missing = host.FindMissing(ProjectScene.Recipe, MetaScene.Recipe, GameScene.Recipe);
        Assert.True(missing.Count == 0, string.Join('\n', missing));
    }
}
