/*
 * Starts levels of the daily challenge in a running game and looks at what the scrapbooks keep of
 * them. A won level must fill the displayed scrapbook, past or current, and outlast a killed
 * program; a level that cannot be played must leave no attempt behind.
 */
using static Tiles.Tests.ScrapbookGame;

namespace Tiles.Tests;

public class DailyChallengeGameTests
{
    [Theory]
    [InlineData(Current, GameTypeFlow.DcCurrentScrapbook)]
    [InlineData(Past, GameTypeFlow.DcPastScrapbook)]
    public void A_won_level_becomes_a_piece_of_the_scrapbook_that_is_looked_at(int shown, string flow)
    {
        using var game = Start(shown);
        var model = game.Get<IDailyChallengeModel>();
        // This comes before the start of the level and leaves the one unlocking date that is
        // counted at the end.
        game.Get<DailyChallenge>().UnlockNextLevel();
        var started = game.Get<DailyChallenge>().PlayGame();
        game.Advance(6);
        Assert.True(started.Result);
        Assert.Equal((flow, 0), (game.Get<IGameModel>().TypeFlowHelper!.GameTypeFlow, game.Get<IGameModel>().LevelNumber));

        // The record belongs to the map, so a win in a scrapbook must not raise it.
        var highest = game.Get<Records>().MaxLevelNumberWon;
        game.PlayUntilWon();
        game.Advance(0.5);
        Assert.Equal(highest, game.Get<Records>().MaxLevelNumberWon);

        // Killed as soon as it is won: piece and reward are there together.
        using var again = game.Restart(killed: true);
        model = again.Get<IDailyChallengeModel>();
        // The sum of both ids less the shown one is the other: 1 + 2 - 2 = 1.
        var (played, other) = (model.GetScrapbook(shown)!, model.GetScrapbook(Past + Current - shown)!);
        Assert.Equal((1, 0), (played.CurrentSegmentIndex, other.CurrentSegmentIndex));
        Assert.Equal((1, 1), (played.ProgressStateData.UnlockedSegmentDates.Count, played.ProgressStateData.AttemptDates.Count));
        Assert.True(model.HasCurrentRewardsFor(played));
    }

    [Fact]
    public void A_level_that_cannot_be_played_leaves_the_way_free()
    {
        using var game = Start(Current, new() { Type = "of the future" });
        var started = game.Get<DailyChallenge>().PlayGame();
        game.Advance(1);
        Assert.False(started.Result);
        Assert.IsType<IncompatibleLevelScreen>(game.TopScreen);
        Assert.Empty(game.Get<IDailyChallengeModel>().CurrentScrapbook!.ProgressStateData.AttemptDates);
    }

    /// <summary>
    /// It hides the imported method of the same name, which therefore needs its class name in the
    /// call below.
    /// </summary>
    static RunningGame Start(int shown, LevelConfig? first = null)
    {
        var game = ScrapbookGame.Start(first: first);
        var model = game.Get<IDailyChallengeModel>();
        model.DisplayedScrapbook = model.GetScrapbook(shown);
        return game;
    }
}
