using Halvark.ProgressionEvents;

namespace Tiles.Tests;

public class DailyChallengeGameTests
{
    const int Past = 1, Current = 2;

    [Theory]
    [InlineData(Current, GameTypeFlow.DcCurrentScrapbook)]
    [InlineData(Past, GameTypeFlow.DcPastScrapbook)]
    public void A_won_level_becomes_a_piece_of_the_scrapbook_that_is_looked_at(int shown, string flow)
    {
        using var game = Start(shown);
        var model = game.Get<IDailyChallengeModel>();
        game.Get<DailyChallenge>().UnlockNextLevel();
        var started = game.Get<DailyChallenge>().PlayGame();
        game.Advance(6);
        Assert.True(started.Result);
        Assert.Equal((flow, 0), (game.Get<IGameModel>().TypeFlowHelper!.GameTypeFlow, game.Get<IGameModel>().LevelNumber));

        var highest = game.Get<Records>().MaxLevelNumberWon;
        game.PlayUntilWon();
        game.Advance(0.5);
        Assert.Equal(highest, game.Get<Records>().MaxLevelNumberWon);

        // Killed as soon as it is won: piece and reward are there together.
        using var again = game.Restart(killed: true);
        model = again.Get<IDailyChallengeModel>();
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

    /// <summary>With two scrapbooks of two pictures, each a level of the map.</summary>
    static RunningGame Start(int shown, LevelConfig? first = null)
    {
        var game = new RunningGame((_, level) => level == 12, expectsExceptions: first != null);
        TileGameConfig.DailyChallengeConfig = new() { Enabled = true };
        var now = game.Get<IDateTimeProvider>().CurrentDateTime;
        var map = game.Get<ITileGameChapterLevelManager>();
        LevelConfig[] levels = [first ?? map.GetLevelConfig(1)!, map.GetLevelConfig(2)!];
        foreach (var (id, starts) in new[] { (Past, -30), (Current, -3) })
        {
            game.Get<ScrapbookEventManager>().DebugAddEvent(new()
            {
                Id = id,
                StartTime = now.AddDays(starts),
                EndTime = now.AddDays(starts + 27),
                Levels =
                [
                    .. levels.Select(level => new ProgressionEventLevel<ScrapbookEventLevelConfig>
                    {
                        Config = new() { Segments = [level] },
                        Rewards = [new() { RewardType = RewardTypes.Coins, Quantity = 5 }],
                    }),
                ],
            });
        }

        var model = game.Get<IDailyChallengeModel>();
        model.UnlockingTime = now.AddDays(-29);
        model.UpdateCurrentScrapbook();
        model.DisplayedScrapbook = model.GetScrapbook(shown);
        return game;
    }
}
