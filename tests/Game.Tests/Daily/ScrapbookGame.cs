using Halvark;
using Halvark.ProgressionEvents;

namespace Tiles.Tests;

/// <summary>The running game with a past and a current scrapbook. Both have two pictures, whose pieces are levels of the map and which pay coins.</summary>
static class ScrapbookGame
{
    public const int Past = 1, Current = 2;

    /// <param name="pieces">Of each picture.</param>
    /// <param name="first">The first level, in place of one of the map.</param>
    /// <param name="daysLeft">Until the current one ends.</param>
    /// <param name="paysForPieces">Each piece pays the coins, and not the picture.</param>
    public static RunningGame Start(int pieces = 1, LevelConfig? first = null, double daysLeft = 24, bool paysForPieces = false)
    {
        var game = new RunningGame((_, level) => level == 12, expectsExceptions: first != null);
        AddTo(game, pieces, first, daysLeft, paysForPieces);
        return game;
    }

    /// <param name="fromLevel">Of the map, whose levels are the pieces.</param>
    public static void AddTo(RunningGame game, int pieces, LevelConfig? first = null, double daysLeft = 24, bool paysForPieces = false, int fromLevel = 1)
    {
        TileGameConfig.DailyChallengeConfig = new() { Enabled = true };
        var now = game.Get<IDateTimeProvider>().CurrentDateTime;
        var map = game.Get<ITileGameChapterLevelManager>();
        List<Reward> gift = [new() { RewardType = RewardTypes.Coins, Quantity = 5 }];
        foreach (var (id, ends) in new[] { (Past, -3), (Current, daysLeft) })
        {
            game.Get<ScrapbookEventManager>().DebugAddEvent(new()
            {
                Id = id,
                StartTime = now.AddDays(ends - 27),
                EndTime = now.AddDays(ends),
                Levels =
                [
                    .. Enumerable.Range(0, 2).Select(picture => new ProgressionEventLevel<ScrapbookEventLevelConfig>
                    {
                        Config = new() { Segments = [.. Enumerable.Range(0, pieces).Select(piece => Level(picture + piece))] },
                        Rewards = paysForPieces ? null : gift,
                    }),
                ],
            });
        }

        var model = game.Get<IDailyChallengeModel>();
        model.UnlockingTime = now.AddDays(-29);
        model.UpdateCurrentScrapbook();

        LevelConfig Level(int number) => paysForPieces ? new() { Rewards = [.. gift] } : number == 0 && first != null ? first : map.GetLevelConfig(number + fromLevel)!;
    }
}
