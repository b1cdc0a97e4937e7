/*
 * Closes a rewarded video after one or four seconds: the answer is true only for the longer watch,
 * and the manager stops showing an ad either way.
 */
namespace Tiles.Tests;

public class RewardedVideoCardTests
{
    [Theory]
    [InlineData(1, false)]
    [InlineData(4, true)]
    public void Only_a_video_that_was_watched_to_its_end_pays(double seconds, bool isRewarded)
    {
        using var game = new RunningGame();
        var ads = game.Get<ITileGameAdManager>();
        // Not awaited, because the answer comes only while the frames below run.
        var answer = ads.ShowRewardedVideoAsync("test");
        Assert.True(ads.IsShowingAd);
        game.Advance(seconds);
        game.Get<TileGameFrontNavigation>().Stack[^1].Close();
        game.Advance(0.5);

        Assert.Equal(isRewarded, answer.Result);
        Assert.False(ads.IsShowingAd);
    }
}
