/*
 * Ends levels of the daily challenge by force and follows the way from the game over the result
 * screen to the scrapbook. Time passes in frames given by the test, so it can also stop while the
 * win is still being saved.
 */
using Engine;

namespace Tiles.Tests;

public class DailyChallengeResultTests
{
    /// <summary>After a win without a tap, or at once with one; after a loss by its button.</summary>
    [Theory]
    [InlineData(true, false, 1)]
    [InlineData(true, true, 1)]
    [InlineData(false, true, 0)]
    public void Every_end_of_a_daily_challenge_leads_back_to_the_scrapbook(bool isWon, bool taps, int pieces)
    {
        using var game = ScrapbookGame.Start(pieces: 2);
        game.Get<DailyChallenge>().PlayGame().Forget();
        game.Advance(6);
        var played = game.Get<IGameModel>().Game!;
        if (isWon) played.ForceWinGame();
        else played.ForceLoseGame();
        // Goes in small steps, for six seconds at most, and stops as soon as the result is there,
        // so the waiting below starts from a known moment.
        for (var i = 0; i < 300 && game.TopScreen is not DailyChallengeResultScreen; i++) game.Frame(0.02);
        game.Advance(1);
        Assert.IsType<DailyChallengeResultScreen>(game.TopScreen);

        if (taps && isWon) game.Click(game.TopScreen.Object);
        else if (taps) game.Click("Scrapbook");
        // Without a tap the screen has to close by itself, which takes longer.
        game.Advance(taps ? 4 : 6);
        Assert.IsType<ScrapbookScreen>(game.TopScreen);
        Assert.Equal(pieces, game.Get<IDailyChallengeModel>().CurrentScrapbook!.CurrentSegmentIndex);
    }

    [Fact]
    public void On_a_slow_disk_a_won_piece_is_shown_once_it_cannot_be_lost()
    {
        using var game = RunningGame.With(_ => { }, 12, worksBesideFrames: true);
        ScrapbookGame.AddTo(game, pieces: 2);
        game.Get<DailyChallenge>().PlayGame().Forget();
        game.Advance(6);
        using (new StuckDisk())
        {
            game.Get<IGameModel>().Game!.ForceWinGame();
            game.Advance(0.8);
            // The win is not on the disk yet, so the result must wait.
            Assert.IsType<GameScreen>(game.TopScreen);
        }

        // Runs the host until the preferences are saved; then a tenth of a second is enough for
        // the result to appear.
        game.Host.Complete(game.Host.App.Preferences.WhenSaved());
        game.Advance(0.1);
        Assert.IsType<DailyChallengeResultScreen>(game.TopScreen);
    }
}
