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
        // What was paid for is in the player's hands, and a piece of the daily challenge is won.
        SDK.Rewards.ConsumeRewards([11]);
        ScrapbookProgressData.Load(7, game.Host.App.Scenes.Lasting.Container.Get<IDateTimeProvider>()).CompleteLevel();

        // Downloads save the most, and they have come.
        string[] last = [SimpleStorage.Instance.FilePathForKey("asset_bundle_manifest_cache"), SimpleStorage.Instance.FilePathForKey("scrapbook_progress_state_7")];
        SpinWait.SpinUntil(() =>
        {
            game.Host.Advance(0.1);
            return last.All(File.Exists);
        }, TimeSpan.FromSeconds(60));
        Assert.All(last, file => Assert.True(File.Exists(file), file));
        Assert.Empty(writes.Names);
    }
}
