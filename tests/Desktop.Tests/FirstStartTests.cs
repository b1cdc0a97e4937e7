using Engine;
using Halvark;
using Tiles;

namespace Desktop.Tests;

public class FirstStartTests
{
    [Fact]
    public void A_slow_disk_holds_up_no_frame()
    {
        using var game = new ServedGame(options: new() { RealWeb = true, ExpectsExceptions = true, WorksBesideFrames = true });
        using var writes = new FrameWrites();
        game.Start(ProjectScene.Recipe);
        game.Host.Advance(8);
        Assert.Empty(writes.Names);
        // Downloads save the most, and they have come.
        Assert.True(File.Exists(SimpleStorage.Instance.FilePathForKey("asset_bundle_manifest_cache")));
    }
}
