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
        for (var i = 0; i < 300 && game.TopScreen is not DailyChallengeResultScreen; i++) game.Frame(0.02);
        game.Advance(1);
        Assert.IsType<DailyChallengeResultScreen>(game.TopScreen);

        if (taps && isWon) game.Click(game.TopScreen.Object);
        else if (taps) game.Click("Scrapbook");
        game.Advance(taps ? 4 : 6);
        Assert.IsType<ScrapbookScreen>(game.TopScreen);
        Assert.Equal(pieces, game.Get<IDailyChallengeModel>().CurrentScrapbook!.CurrentSegmentIndex);
    }
}
