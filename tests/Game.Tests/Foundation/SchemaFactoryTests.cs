/*
 * Checks where the goals and the teleporting tiles of a level get their settings when the level
 * itself has none. Providers for chapters and pictures are each tied to one flow, and the
 * factories ask them according to the flow of the game model. The expected numbers differ from
 * source to source, so a result shows which one was used.
 */
using Engine;

namespace Tiles.Tests;

public class SchemaFactoryTests
{
    /// <summary>
    /// The count of won segments picks the picture: none gives the first with 10, one gives the
    /// second with 20, and the third has no goals, which gives null.
    /// </summary>
    [Theory]
    [InlineData(0, 10f)]
    [InlineData(1, 20f)]
    [InlineData(2, null)]
    public void A_daily_challenge_takes_the_goals_of_its_picture(int wonSegments, float? percent)
    {
        using var host = new TestHost();
        // Each picture has a single segment, so one completed level moves on to the next picture.
        var scrapbook = TestScrapbook.Of(
            new ScrapbookEventLevelConfig { Segments = [new()], GoalsSchemaConfig = new() { OverallMultiplier = 10 } },
            new() { Segments = [new()], GoalsSchemaConfig = new() { OverallMultiplier = 20 } },
            new() { Segments = [new()] });
        for (var i = 0; i < wonSegments; i++) scrapbook.ProgressStateData.CompleteLevel();
        var provider = new GoalsSchemaConfigProviderFromPicture(GameTypeFlow.DcCurrentScrapbook, Fake.Of<IDailyChallengeModel>(scrapbook));
        Assert.Equal(percent, provider.GetSchemaConfig()?.OverallMultiplier);
    }

    /// <summary>
    /// The saga flow takes 1 goal and 5 taps from the chapter, the daily flow 2 and 7 from the
    /// picture. Without a matching provider the factories' own defaults give 3 and 3.
    /// </summary>
    [Theory]
    [InlineData(GameTypeFlow.SagaSequential, 1, 5)]
    [InlineData(GameTypeFlow.DcCurrentScrapbook, 2, 7)]
    // Nobody has settings for this flow.
    [InlineData(GameTypeFlow.SagaRandom, 3, 3)]
    public void Levels_without_settings_take_those_of_their_chapter_or_picture(string flow, int goals, int taps)
    {
        using var host = new TestHost();
        var gameModel = new GameModel(new StopwatchesContainerMock()) { TypeFlowHelper = new(flow, Fake.Of<IFlowAdPlacements>(), null) };
        // The chapter below holds one level, so level 1 falls into it.
        gameModel.Data.LevelNumber = 1;
        var chapters = new TileGameChaptersConfig
        {
            Chapters = [new() { LevelsCount = 1, Config = new() { GoalsSchemaConfig = Goals(1), TeleportingTilesSchemaConfig = new() { TapCountToTeleport = 5 } } }],
        };
        chapters.Initialize();
        var manager = Fake.Of<ITileGameChapterLevelManager>(chapters);
        var daily = Fake.Of<IDailyChallengeModel>(TestScrapbook.Of(
            new ScrapbookEventLevelConfig { GoalsSchemaConfig = Goals(2), TeleportingTilesSchemaConfig = new() { TapCountToTeleport = 7 } }));
        // Both providers are always in the list, so a pass also means that the provider of the
        // other flow keeps out.
        var goalsFactory = new GoalsFactoryFromLevel(
            gameModel,
            [
                new GoalsSchemaConfigProviderFromChapter(GameTypeFlow.SagaSequential, manager, gameModel),
                new GoalsSchemaConfigProviderFromPicture(GameTypeFlow.DcCurrentScrapbook, daily),
            ],
            new(1));
        var teleportingFactory = new TeleportingTilesFactoryFromLevel(
            gameModel,
            [
                new TeleportingTilesSchemaConfigProviderFromChapter(GameTypeFlow.SagaSequential, manager, gameModel),
                new TeleportingTilesSchemaConfigProviderFromPicture(GameTypeFlow.DcCurrentScrapbook, daily),
            ]);

        // The level settings passed in are empty, which forces the lookup. Four icons leave room
        // for up to three goals, so the count is set by the settings and not by the board.
        Assert.Equal(goals, goalsFactory.Create(new() { Type = LevelType.Goals }, new() { TileIcons = [new(0, 9), new(1, 9), new(2, 9), new(3, 9)] })!.Count);
        var teleportingTiles = teleportingFactory.Create(new());
        var count = 0;
        teleportingTiles.TeleportRequested += () => count++;
        // Stops one tap short of the limit: with 5 taps, four must pass in silence, and the fifth
        // raises the event and puts the counter back to 0.
        for (var i = 1; i < taps; i++) teleportingTiles.IncrementTapsCount();
        Assert.Equal(0, count);
        teleportingTiles.IncrementTapsCount();
        Assert.Equal((1, 0), (count, teleportingTiles.TapsCount));

        // The number of weights decides how many goals are made, and equal weights favour none of
        // them.
        static GoalsSchemaConfig Goals(int count) => new() { OverallMultiplier = 50, GoalWeights = [.. Enumerable.Repeat(1f, count)] };
    }
}
