/*
 * Checks when boosters are offered before a game, how a choice reaches the board and how progress
 * unlocks them. The flow has two halves that must run in order: ShowBeforeDeal asks the player and
 * notes the choice in the start data of the game, and ShowAfterDeal applies it to the tiles. Setup
 * builds the flow and takes the place of the selection screen, answering with Selected and
 * counting the Offers. Raising MaxLevelNumberWon in its Records is what unlocks boosters.
 */
namespace Tiles.Tests;

public class PreGameBoosterFlowTests
{
    const string Transform = BoosterConstants.BoosterTransform;
    const string Destruction = BoosterConstants.BoosterDestruction;

    /// <summary>
    /// The transform booster is disabled, so its level 1 and its nine free pieces have no effect.
    /// Destruction comes with level 10, brings two and removes one set of three tiles.
    /// </summary>
    const string Config = """
        {"pre_game_boosters":{
            "unlock_configs":{
                "booster_transform":{"enabled":false,"level":1,"free_booster_count":9},
                "booster_destruction":{"enabled":true,"level":10,"free_booster_count":2}},
            "configs":{"booster_destruction":{"triplets_count":1}}}}
        """;

    /// <summary>
    /// On the map the level must be a new one: 10 after 9 is offered, 10 after 10 is a replay and
    /// is not. The daily challenge has level number 0 here, so progress decides: nine levels won
    /// are enough for the booster of level 10, four are not. A tutorial or a config without
    /// boosters rules the offer out.
    /// </summary>
    [Theory]
    [InlineData(Config, GameType.SagaMap, 10, 9, null, true)]
    [InlineData(Config, GameType.SagaMap, 5, 4, null, true)]
    [InlineData(Config, GameType.SagaMap, 1, 0, null, false)]
    [InlineData(Config, GameType.SagaMap, 10, 10, null, false)]
    [InlineData(Config, GameType.SagaMap, 10, 9, "Map", false)]
    [InlineData("{}", GameType.SagaMap, 10, 9, null, false)]
    [InlineData(Config, GameType.DailyChallenge, 0, 4, null, false)]
    [InlineData(Config, GameType.DailyChallenge, 0, 9, null, true)]
    public void Boosters_are_offered_where_the_player_advances(
        string config, string gameType, int levelNumber, int levelWon, string? tutorial, bool isOffered)
    {
        using var game = new PowerUpGame("AAA", config);
        var flow = new Setup(game);
        flow.Records.MaxLevelNumberWon = levelWon;
        game.Game.GameModel.TypeHelper = game.Game.GameModel.TypeHelper! with { GameType = gameType };
        game.Game.GameModel.Data.LevelNumber = levelNumber;
        game.Game.GameModel.TutorialSource = tutorial;
        Assert.Equal(isOffered, flow.Flow.WillShowBeforeDeal());
    }

    [Fact]
    public void Chosen_boosters_are_applied_to_this_game_only()
    {
        using var game = new PowerUpGame("AAABBBCCC", Config);
        var setup = new Setup(game) { Selected = [Destruction] };
        game.Inventory[Destruction] = 2;
        var task = setup.Flow.ShowBeforeDeal();
        // The flow does not ask at once, so a little time has to pass before its task completes.
        game.Advance(0.2);
        Assert.True(task.IsCompletedSuccessfully);
        Assert.True(game.Game.Game.GameStartData.BoostersStartData.BoostersUsed[Destruction]);
        // So far the choice is only noted; all nine tiles are still there.
        Assert.Equal(9, game.Game.Game.Board.TilesCount);

        Assert.True(setup.Flow.ShowAfterDeal().IsCompletedSuccessfully);
        // One set of three is gone: 9 - 3 = 6.
        Assert.Equal(6, game.Game.Game.Board.TilesCount);
        // A second call completes too but must not spend another booster, so one of the two is
        // left.
        Assert.True(setup.Flow.ShowAfterDeal().IsCompletedSuccessfully);
        Assert.Equal(1, game.Destruction.Count);
    }

    [Fact]
    public void Whoever_has_left_already_is_offered_nothing()
    {
        using var game = new PowerUpGame("AAA", Config);
        var setup = new Setup(game) { Selected = [Destruction] };
        var task = setup.Flow.ShowBeforeDeal();
        // The game goes away while the flow is still waiting. Its task must end all the same, and
        // without opening the selection.
        game.Game.GameModel.Game = null;
        game.Advance(0.2);
        Assert.Equal((true, 0), (task.IsCompletedSuccessfully, setup.Offers));
    }

    [Fact]
    public void A_won_level_unlocks_the_boosters_of_the_next()
    {
        using var game = new PowerUpGame("AAA", Config);
        var setup = new Setup(game);
        // Eight levels won lead to level 9, one short of the booster's level 10. The ninth win
        // brings the two free ones, and the tenth must not bring them again.
        setup.Records.MaxLevelNumberWon = 8;
        Assert.Equal(0, game.Destruction.Count);
        setup.Records.MaxLevelNumberWon = 9;
        setup.Records.MaxLevelNumberWon = 10;
        Assert.Equal((2, 0), (game.Destruction.Count, game.Transform.Count));
        // A new unlocker that knows only the id and the inventory sees the booster as unlocked, so
        // the inventory is where this is remembered.
        Assert.True(new BoosterUnlocker(Destruction, game.Inventory).IsUnlocked);
    }

    sealed class Setup : IBoosterSelection
    {
        public Setup(PowerUpGame game)
        {
            var applier = new PregameBoosterApplier(new([game.Transform, game.Destruction]), game.Game.GameEvents, game.Game.Blocks);
            var unlockers = new BoostersUnlockerProvider(
                [new BoosterUnlocker(Transform, game.Inventory), new BoosterUnlocker(Destruction, game.Inventory)]);
            Flow = new(this, game.Game.GameModel, Records, applier, unlockers, Fake.Of<IGameServer>());
            Flow.Initialize();
        }

        public PreGameBoosterFlow Flow { get; }
        /// <summary>
        /// Property initializers run before the body of the constructor, so the records exist when
        /// the flow receives them.
        /// </summary>
        public Records Records { get; } = new();
        /// <summary>
        /// Set by the object initializer after the constructor has run, so it must be read no
        /// earlier than in SelectBoosters. Left out, it is null, an answer without any choice.
        /// </summary>
        public string[]? Selected { get; init; }

        public int Offers { get; private set; }

        public Task<string[]?> SelectBoosters()
        {
            Offers++;
            return Task.FromResult(Selected);
        }
    }
}
