/*
 * Tests how the number of icons in a level is fitted to the player. The logger writes the retries,
 * undos and revives of finished games into a journal, the strategy turns them into a win rate, and
 * the adjustment changes the layout by the range that holds this rate. Setup joins them over one
 * game model and gives logger and strategy the same journals, so a retry added by a test shows in
 * the next adjustment.
 */
using Engine;
using Newtonsoft.Json;
using Tiles.ChapterManagement;

namespace Tiles.Tests;

public class DifficultyTests
{
    const string Undo = PowerUpConstants.PowerUpUndo;

    [Theory]
    [InlineData(new[] { 3, 6, 6, 3, 6 }, 3, new[] { 6, 9, 9 })]
    // The rarest come first, in what is given to them and in the next deal.
    [InlineData(new[] { 6, 3, 3 }, 2, new[] { 6, 6 })]
    [InlineData(new[] { 6, 6 }, 4, new[] { 3, 3, 3, 3 })]
    [InlineData(new[] { 9, 6 }, 4, new[] { 6, 3, 3, 3 })]
    // Not enough tiles for so many types.
    [InlineData(new[] { 6, 6 }, 5, new[] { 3, 3, 3, 3 })]
    [InlineData(new[] { 3, 1, 2 }, 5, new[] { 3, 1, 2 })]
    // Sets that are not whole: no tile gets lost.
    [InlineData(new[] { 4, 5, 5 }, 2, new[] { 7, 7 })]
    [InlineData(new[] { 7, 7 }, 3, new[] { 6, 5, 3 })]
    [InlineData(new[] { 3, 6 }, 0, new[] { 9 })]
    public void Tiles_are_spread_over_another_number_of_icons(int[] counts, int wanted, int[] expected)
    {
        var layout = Layout(counts);
        LevelLayoutTileCountAdjuster.SetTileIconsCount(layout, wanted);
        // The wanted number may be out of reach, so the expected length is what counts: 12 tiles
        // make only four sets of three, which turns 5 wanted icons into 4, and 0 wanted still
        // leaves 1. The sum stays the same in each row, as in 3 + 6 + 6 + 3 + 6 = 24 = 6 + 9 + 9.
        Assert.Equal(expected, layout.TileIcons.Select(icon => icon.Count));
        Assert.Equal(expected.Length, layout.TileIcons.DistinctBy(icon => icon.Id).Count());
    }

    [Theory]
    // Level 7 is the next to win. The three levels before it had pains of 0, 1/2 and 1.
    [InlineData(GameTypeFlow.SagaSequential, 7, 50)]
    // An earlier level counts alone.
    [InlineData(GameTypeFlow.SagaSequential, 5, 75)]
    [InlineData(GameTypeFlow.SagaRandom, 7, 100)]
    [InlineData(GameTypeFlow.DcCurrentScrapbook, 7, -1)]
    public void Help_lowers_the_win_rate(string flow, int level, float expected)
    {
        using var setup = new Setup(flow);
        setup.Records.MaxLevelNumberWon = 6;
        setup.Journal.AddRetry(5, 1);
        setup.Journal.AddRetry(6, 9);
        // For level 7 the limit of 2 applies: 1 retry is half of it, 9 are capped at the whole,
        // and the mean with the untouched level 4 is 1/2. Level 5 by itself is measured by the
        // limit of 4, so 1 - 1/4 gives 75. The random flow reads the other journal, which is
        // empty.
        var schema = new DdaBasedOnUsageConfig { PrevLevelsAmount = 3, MaxLevelUsagePrev = 2, MaxLevelUsageCurrent = 4 };
        Assert.Equal(expected, setup.Strategy.GetTrueWinRate(schema, level), 3);
    }

    [Theory]
    [InlineData(GameTypeFlow.SagaSequential, false, 0, 10)]
    [InlineData(GameTypeFlow.SagaSequential, false, 2, 6)]
    // Between two ranges nothing changes.
    [InlineData(GameTypeFlow.SagaSequential, false, 1, 8)]
    [InlineData(GameTypeFlow.SagaSequential, true, 2, 8)]
    [InlineData(GameTypeFlow.DcCurrentScrapbook, false, 2, 8)]
    public void A_level_gets_the_icons_that_fit_the_player(string flow, bool isTutorial, int retries, int expected)
    {
        using var setup = new Setup(flow);
        // With a limit of 3, the retries 0, 1 and 2 give win rates of 100, 67 and 33 %. The first
        // would add four icons to the eight, but IconsCount stops it at 10.
        setup.Journal.AddRetry(1, retries);
        var layout = Layout([.. Enumerable.Repeat(9, 8)]);
        layout.IsTutorial = isTutorial;
        setup.Adjustment.AdjustDifficulty(layout, new() { LevelNumber = 1 });
        Assert.Equal(expected, layout.TileIcons.Count);
        Assert.Equal(72, layout.TileIcons.Sum(icon => icon.Count));
    }

    /// <summary>The built-in levels are proven with these numbers, by tools/levels.</summary>
    [Fact]
    public void Each_defeat_on_the_map_takes_three_kinds_of_tiles_away()
    {
        var chapters = JsonConvert.DeserializeObject<TileGameChaptersConfig>(ContentFiles.Read("BuiltInLevels/config.json"))!;
        chapters.Initialize();
        using var setup = new Setup(GameTypeFlow.SagaSequential, chapters) { IconsCount = 48 };
        var kinds = new List<int>();
        for (var defeats = 0; defeats <= 5; defeats++)
        {
            // Each round needs a new layout, as the adjustment changes the one it is given. The
            // kinds are noted before the retry is added, so the first number stands for no defeat.
            // Four defeats would leave 15 - 12 = 3, but the number stops at 4.
            var layout = Layout([.. Enumerable.Repeat(6, 15)]);
            setup.Adjustment.AdjustDifficulty(layout, new() { LevelNumber = 150 });
            kinds.Add(layout.TileIcons.Count);
            setup.Journal.AddRetry(150, 1);
        }
        Assert.Equal([15, 12, 9, 6, 4, 4], kinds);
    }

    [Fact]
    public void Lost_games_are_remembered_and_won_levels_are_not_judged_again()
    {
        using var setup = new Setup(GameTypeFlow.SagaSequential);
        setup.Records.MaxLevelNumberWon = 20;
        var game = new GameStateData
        {
            LevelNumber = 21,
            GameTypeFlow = GameTypeFlow.SagaSequential,
            PowerUpsUsage = new() { [Undo] = 1 },
            RewardedRevivesReceived = 1,
        };
        setup.Logger.HandleGameFinished(justWon: false, game);
        setup.Logger.HandleGameFinished(justWon: false, game);
        setup.Records.MaxLevelNumberWon = 21;
        // The record already includes level 21 here, so only justWon lets this game count. Undos
        // and revives add up over two losses and the win, the retries over the losses alone.
        setup.Logger.HandleGameFinished(justWon: true, game);
        // The level is won by now.
        setup.Logger.HandleGameFinished(justWon: false, game);

        // A new journal finds the same counts, so they outlive the object that wrote them, and
        // clearing has to remove them there too.
        var journal = new LevelUsageJournal();
        var usage = journal.GetLevelUsageData(21, createIfMissing: false)!;
        Assert.Equal((3, 3, 2), (usage.UndoUsage, usage.RevivesUsage, usage.RetryUsage));
        Assert.Null(journal.GetLevelUsageData(20, createIfMissing: false));
        journal.ClearJournal();
        Assert.Null(new LevelUsageJournal().GetLevelUsageData(21, createIfMissing: false));
    }

    [Fact]
    public void A_random_level_is_forgotten_with_the_next()
    {
        var journal = new LevelUsageJournalRandom();
        journal.AddRetry(150, 1);
        Assert.Equal(1, journal.GetLevelUsageData(150).RetryUsage);
        // Asking for another level is enough to drop level 150, even without a retry.
        Assert.Equal(0, journal.GetLevelUsageData(80).RetryUsage);
        Assert.Equal(0, journal.GetLevelUsageData(150).RetryUsage);
    }

    static LevelLayout Layout(int[] counts) => new() { TileIcons = [.. counts.Select((count, id) => new TileIcon(id, count))] };

    /// <summary>The map's first chapter, whose levels lose two icons up to a win rate of 60 % and gain four from 70 % on.</summary>
    sealed class Setup : IDisposable, ITileIconCountProvider
    {
        readonly TestHost host = new();

        public Setup(string flow, TileGameChaptersConfig? chapters = null)
        {
            var gameModel = new GameModel(new StopwatchesContainerMock());
            gameModel.Data.Level = new() { Type = LevelType.Classic };
            gameModel.TypeFlowHelper = new(flow, Fake.Of<IFlowAdPlacements>(), null);
            // Setup itself supplies IconsCount. An object initializer sets it only after this
            // constructor, so the number must be read when a layout is adjusted.
            gameModel.TypeHelper = new(
                GameType.SagaMap, Fake.Of<IGameEventLogger>(), Fake.Of<IHomeScreenTransition>(), Fake.Of<IGameBackgroundSpriteProvider>(),
                Fake.Of<IGameFinishFlow>(), new MapPowerUpHelper(), Fake.Of<ITileIconProvider>(), this);
            Journal = new();
            Records = new();
            var journals = new LevelUsageJournalProvider([Journal, new LevelUsageJournalRandom()]);
            Logger = new(Records, journals);
            Strategy = new(Fake.Of<ITileGameChapterLevelManager>(chapters ?? Chapters()), journals, gameModel, Records, new());
            Adjustment = new([Strategy], gameModel);
        }

        public int IconsCount { get; init; } = 10;
        public LevelUsageJournal Journal { get; }
        public Records Records { get; }
        public LevelUsageLogger Logger { get; }
        public UsageDdaStrategy Strategy { get; }
        public DifficultyAdjustment Adjustment { get; }

        public void Dispose() => host.Dispose();

        static TileGameChaptersConfig Chapters()
        {
            var schema = new DdaBasedOnUsageConfig
            {
                TypesMin = 1,
                MaxLevelUsageCurrent = 3,
                DifficultyRanges =
                [
                    null!,
                    new() { WinPercentMin = 0, WinPercentMax = 60, TileIconsDifference = -2 },
                    new() { WinPercentMin = 70, WinPercentMax = 100, TileIconsDifference = 4 },
                ],
            };
            var chapters = new TileGameChaptersConfig { Chapters = [new() { LevelsCount = 10, Config = new() { DdaBasedOnUsageConfig = schema } }] };
            chapters.Initialize();
            return chapters;
        }
    }
}
