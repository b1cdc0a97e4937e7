/*
 * Checks when an idle player is reminded of the magic match or the shuffle, and what holds a
 * reminder back. The nested Reminders class connects PowerUpReminders to a PowerUpGame, plays the
 * provider of the rewarded video state itself and collects the requests of both power-ups in
 * Shown. After its constructor has run the first frame, the tests move the clock with Wait, in
 * steps of a quarter of a second.
 */
namespace Tiles.Tests;

public class PowerUpReminderTests
{
    /// <summary>
    /// The magic match asks for two tiles in the hand while the shuffle sets no such minimum, so
    /// the hand decides which of them can be suggested.
    /// </summary>
    const string Config = """
        {"cta":{
            "powerup_magicmatch":{"enabled":true,"game_progress":0,"min_tiles_in_hand_count":2},
            "powerup_shuffle":{"enabled":true}}}
        """;

    [Fact]
    public void An_idle_player_is_reminded_again_and_again()
    {
        using var game = new PowerUpGame("ABCDEF", Config);
        game.Inventory[PowerUpConstants.PowerUpShuffle] = game.Inventory[PowerUpConstants.PowerUpMagicMatch] = 1;
        var reminders = new Reminders(game);

        // The hand is empty, which leaves the shuffle after 10 s and then every 5 s.
        reminders.Wait(9.5);
        Assert.Empty(reminders.Shown);
        // Together with the first wait this makes 16 s, which is past the reminders at 10 s and 15
        // s and short of the one at 20 s.
        reminders.Wait(6.5);
        Assert.Equal(["shuffle", "shuffle"], reminders.Shown);

        reminders.Shown.Clear();
        // Two tiles in the hand meet the minimum of the magic match.
        game.Game.Tap("AB");
        reminders.Wait(2.5);
        Assert.Empty(reminders.Shown);
        // Both would help by now. The magic match goes first.
        reminders.Wait(10);
        Assert.Equal(["match", "match"], reminders.Shown);
    }

    [Fact]
    public void No_reminder_of_what_the_player_cannot_get_or_may_not_use()
    {
        using var game = new PowerUpGame("ABCDEF", Config);
        // With nothing in stock and the video still loading, the player has no way to get a
        // power-up. So 12 s bring nothing, although a shuffle reminder would be due at 10 s.
        var reminders = new Reminders(game, RewardedVideoState.AdLoading);
        reminders.Wait(12);
        Assert.Empty(reminders.Shown);

        game.Inventory[PowerUpConstants.PowerUpShuffle] = 1;
        // The player has been idle long enough by now, so only the block holds the reminder back.
        // It comes within a second of the block's end.
        game.Game.Blocks.PowerUpReminderBlock.Block("test");
        reminders.Wait(1);
        Assert.Empty(reminders.Shown);
        game.Game.Blocks.PowerUpReminderBlock.Unblock("test");
        reminders.Wait(1);
        Assert.Equal(["shuffle"], reminders.Shown);
    }

    /// <summary>
    /// An empty text taps nothing, so the reminder shown at 10 s still stands when the shuffle is
    /// used, and the use is logged as an interaction with it. A tap of A in between is a move,
    /// after which the use is the player's own idea.
    /// </summary>
    [Theory]
    [InlineData("", true)]
    [InlineData("A", false)]
    public void A_use_counts_as_reminded_until_the_next_move(string taps, bool isReminded)
    {
        using var game = new PowerUpGame("ABCDEF", Config);
        game.Inventory[PowerUpConstants.PowerUpShuffle] = 1;
        new Reminders(game).Wait(11);
        game.Game.Tap(taps);
        Assert.True(game.Shuffle.Use());
        Assert.Equal(isReminded, game.Analytics.Contains("Screen_Interaction powerup_shuffle"));
    }

    sealed class Reminders : IRewardedVideoStateProvider
    {
        readonly PowerUpGame game;
        readonly PowerUpReminders reminders;

        public Reminders(PowerUpGame game, RewardedVideoState videoState = RewardedVideoState.AdReady)
        {
            this.game = game;
            State = videoState;
            var process = new FakeGameProcess();
            var stopwatches = new StopwatchesContainer(new(Fake.Of<ITileGameAdManager>()));
            stopwatches.Initialize();
            var monitor = new PlayerInputMonitor(process, game.PowerUps, stopwatches, game.Game.AppEvents);
            monitor.Initialize();
            reminders = new(
                process,
                [
                    new MagicMatchReminder(game.PowerUps, game.Unlockers, this, game.Game.GameModel, monitor),
                    new ShuffleReminder(game.PowerUps, game.Unlockers, this, monitor),
                ],
                monitor, stopwatches, game.Game.Blocks);
            game.MagicMatch.ReminderRequested += () => Shown.Add("match");
            game.Shuffle.ReminderRequested += () => Shown.Add("shuffle");
            // The first frame sets the clock.
            game.Advance(0.05);
            // The game starts last, when the monitor is initialized, the reminders exist and Shown
            // is being filled.
            process.Start(game.Game.Game);
        }

        /// <summary>
        /// The state is fixed at construction, so there is no change to announce and no subscriber
        /// to keep.
        /// </summary>
        public event Action<RewardedVideoState>? StateUpdated { add { } remove { } }

        public RewardedVideoState State { get; }
        public List<string> Shown { get; } = [];

        public void Wait(double seconds)
        {
            // Four frames make a second: Wait(9.5) runs 38 of them. The clock moves before each
            // Tick, so the reminders judge the new time.
            for (var i = 0; i < seconds * 4; i++)
            {
                game.Advance(0.25);
                reminders.Tick();
            }
        }
    }
}
