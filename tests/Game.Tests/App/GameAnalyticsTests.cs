/*
 * Checks the events sent to analytics while levels are played, links opened and notifications
 * received. Most tests put an EventRecorder in as the tracker, act in a running game and compare
 * the recorded events, filtered by name or screen. SDK.Analytics is static, so the recorder is set
 * after the game or host is made and hears only what follows. The tests on goals and special tiles
 * skip the tracker and read the payload that LevelTypesAnalytics fills.
 */
using Halvark;
using Newtonsoft.Json.Linq;

namespace Tiles.Tests;

/// <summary>What the makers learn of a player's games.</summary>
public class GameAnalyticsTests
{
    [Fact]
    public void A_won_level_can_be_followed_from_its_start_to_its_end()
    {
        using var game = new RunningGame();
        var events = new EventRecorder();
        SDK.Analytics.SetTrackers(events);
        game.OpenLevel();
        game.WinLevel();

        // The order counts as well as the names. An event without an argument leaves a blank at
        // the end of its text.
        Assert.Equal(
            ["Game_Start new", "First_Tap ", "First_Match ", "Game_Mid mid", "Game_End win", "GameComplete_1 "],
            events.Where(e => e.Name is { } name && (name.StartsWith("Game_") || name.StartsWith("First_") || name.StartsWith("GameComplete")))
                .Select(e => $"{e.Name} {e.ArgumentValue}"));

        var start = events.Single(e => e.Name == "Game_Start");
        Assert.Equal((null, null, "Map"), (start.GameType, start.Subgame, start.ScreenName));
        // The payload holds numbers and flags as text, except is_seed_restricted, which is a real
        // bool.
        Assert.Equal(("1", "False", "0", true), (start.Payload!["level"], start.Payload["random_level"], start.Payload["booster_transform"], start.Payload["is_seed_restricted"]));
        Assert.False(start.Payload.ContainsKey("move_count"));

        var end = events.Single(e => e.Name == "Game_End").Payload!;
        // What does not apply to this game is sent as empty text, not left out.
        Assert.Equal(("", "", ""), (end["score"], end["powerup_undo"], end["revive_coins"]));
        Assert.True(int.Parse((string)end["move_count"]!) > 0);
        // The details are JSON inside a string, and each value in them must be a whole number
        // above zero.
        Assert.All(JObject.Parse((string)end["details"]!).Properties(), time => Assert.True(int.Parse((string)time.Value!) > 0));
    }

    [Fact]
    public void The_first_use_of_a_power_up_is_told_without_a_type_on_the_map()
    {
        using var game = new RunningGame();
        var events = new EventRecorder();
        SDK.Analytics.SetTrackers(events);
        game.OpenLevel();
        // The shuffle has to be in the inventory before Use can succeed.
        game.Get<IInventory>().Add(PowerUpConstants.PowerUpShuffle, 1);
        game.Click(game.FindAll<BaseTileView>().First(view => view.Tile is { IsSelectable: true }).Object);
        game.Advance(1);
        Assert.True(game.Get<PowerUpsProvider>().GetPowerUp(PowerUpConstants.PowerUpShuffle)!.Use());
        Assert.Equal(
            [("First_Tap", GameType.SagaMap), ("First_Shuffle", null)],
            events.Where(e => e.Name!.StartsWith("First_", StringComparison.Ordinal)).Select(e => (e.Name, e.GameType)));
    }

    [Fact]
    public void The_choice_of_boosters_tells_where_the_player_comes_from()
    {
        // One run passes the booster choice by three ways: opening level 13 from the map, going on
        // after a win, and replaying after a loss. The clicks must keep this order, as the sources
        // are compared in it.
        using var game = new RunningGame((_, level) => level == 13);
        var events = new EventRecorder();
        SDK.Analytics.SetTrackers(events);
        game.OpenLevel();
        game.Get<IGameModel>().Game!.ForceWinGame();
        game.Advance(6);
        game.Click("coins_for_wins/continue");
        game.Advance(4);
        game.Click("Next");
        game.Advance(6);
        game.Click("Play");
        game.Advance(5);
        game.Get<IGameModel>().Game!.ForceLoseGame();
        game.Advance(6);
        game.Click("Replay");
        game.Advance(6);

        Assert.Equal(
            ["Saga_Map", "Game_End_Win_Options", "Game_End_Lose_Options"],
            events.Where(e => e is { Name: "Screen_Shown", ScreenName: "Pre_Game_Booster_Select" }).Select(e => e.Payload!["source"]));
    }

    [Theory]
    [InlineData(GameEndReason.Abandon, "{1: 50, 2: 100}")]
    [InlineData(GameEndReason.Win, null)]
    public void Goals_are_told_by_their_share_and_by_what_was_reached(GameEndReason reason, string? completed)
    {
        var goals = new Goals();
        goals.AddGoal(1, 30);
        goals.AddGoal(2, 10);
        goals.DecreaseGoalCount(1, 15);
        goals.DecreaseGoalCount(2, 10);
        // The goals ask for 30 and 10 tiles, 40 of the 120 in the level, which gives 33 percent
        // and shares of 75 and 25. Of the first goal 15 of 30 are done, so 50, and of the second
        // all 10, so 100.
        var game = Fake.Of<IGame>(LevelType.Goals, new GameModeStates(goals, null, null, null), 120);
        var payload = new Dictionary<string, object?>();
        LevelTypesAnalytics.UpdateGameEndPayload(reason, new() { LevelTypesData = LevelTypesAnalytics.GetLevelTypesData(game) }, payload);
        Assert.Equal(("2", "33", "{1: 75, 2: 25}"), (payload["goals_amount"], payload["goals_tiles_percent"], payload["goals_tiles_breakdown"]));
        // After a win the key is absent, and the lookup then gives null.
        Assert.Equal(completed, payload.GetValueOrDefault("goals_completed_breakdown"));
    }

    [Theory]
    [InlineData(LevelType.Match4, 'g', "match_four_in_hand", "", "1")]
    [InlineData(LevelType.TeleportingTiles, 'j', "teleporting_cleared", "0", "3")]
    public void Special_tiles_are_told_by_what_has_become_of_them(string levelType, char tileType, string key, string atFirst, string later)
    {
        using var host = new Engine.TestHost();
        host.Frame(0);
        var game = new HeadlessGame(TestLevels.BuiltIn().First(level => level.Type == levelType), seed: 1);
        Assert.Equal(atFirst, Told());
        // Plays until the payload shows the wanted value. If play went past that value, the loop
        // would run on until the game ended and the check inside failed.
        while (!Equals(Told(), later))
        {
            // Tiles of the special type come first, then those whose icon is most frequent in the
            // hand, so that matches form before the hand fills up.
            var tile = game.SelectableTiles.OrderByDescending(tile => tile.TileType == tileType).ThenByDescending(tile => game.Game.Hand.Tiles.Count(other => other.TileIcon == tile.TileIcon)).First();
            game.Tap(tile);
            Assert.True(game.Game.IsActive);
        }

        object? Told()
        {
            var payload = new Dictionary<string, object?>();
            LevelTypesAnalytics.UpdateGameMidPayload(new() { LevelTypesData = LevelTypesAnalytics.GetLevelTypesData(game.Game) }, payload);
            return payload[key];
        }
    }

    [Theory]
    [InlineData(10, true, "GameComplete_10")]
    [InlineData(10, false, "GameComplete_10_Cheat")]
    [InlineData(5, false, "GameComplete_5")]
    [InlineData(11, true, null)]
    public void Milestones_reached_without_playing_are_marked(int level, bool isLegit, string? expected)
    {
        using var host = new Engine.TestHost();
        host.Frame(0);
        var events = new EventRecorder();
        SDK.Analytics.SetTrackers(events);
        TileGameAnalytics.LogGameWonCount(GameEndReason.Win, new() { LevelNumber = level }, isLegit);
        // Level 11 is no milestone and sends nothing; SingleOrDefault then gives a default event
        // whose Name is null. Level 5 is sent without the cheat mark even when it was not earned
        // by play.
        Assert.Equal(expected, events.SingleOrDefault().Name);
    }

    [Fact]
    public void A_link_is_told_with_the_screen_that_it_led_to()
    {
        using var game = ScrapbookGame.Start();
        var events = new EventRecorder();
        SDK.Analytics.SetTrackers(events);
        using var links = new TileGameDeeplinkManager(game.Screens, game.Get<AppEvents>());
        links.ProcessDeeplink("https://halvark.invalid/map");
        links.ProcessDeeplink("no link");
        // The scrapbook screen is opened before its link is processed, so that the event carries
        // Daily_Challenge. The text "no link" leaves no event.
        game.Get<INavigationHelper>().ShowDailyChallengesScreen(-1);
        game.Advance(4);
        links.ProcessDeeplink("https://halvark.invalid/scrapbook");
        Assert.Equal(
            ["Map https://halvark.invalid/map", "Daily_Challenge https://halvark.invalid/scrapbook"],
            events.Where(e => e.Name == "DeepLink_Opened").Select(e => $"{e.ScreenName} {e.Payload!["details"]}"));
    }

    [Fact]
    public void A_popup_of_the_server_is_told_with_the_kind_of_game_in_which_it_comes_up()
    {
        using var game = ScrapbookGame.Start();
        var events = new EventRecorder();
        SDK.Analytics.SetTrackers(events);
        Show();
        game.Click("Daily Challenge");
        game.Advance(5);
        Show();
        game.Click("Play");
        game.Advance(6);
        Show();
        // The three popups come on the map, on the scrapbook screen and in its game. Only the
        // first has no game type.
        Assert.Equal([(null, null), (GameType.DailyChallenge, null), (GameType.DailyChallenge, null)], events.Where(e => e.ScreenName == "offer").Select(e => (e.GameType, e.Subgame)));

        void Show() => game.Get<LiveOpsAnalytics>().LogShowCreativePopup(Halvark.LiveOpsClient.ManifestCreativeType.Offer, "offer_trunk");
    }

    [Fact]
    public void Notifications_are_told_with_what_the_player_was_doing()
    {
        using var game = new RunningGame();
        var events = new EventRecorder();
        SDK.Analytics.SetTrackers(events);
        var told = SDK.PushNotifications.AnalyticsDelegate!;
        // The occasion follows from the moment: just after the start it is app_closed, on the map
        // app_open_not_playing, in a level app_open_playing, and without focus app_in_background.
        told.LogNotificationOpened([]);
        told.LogNotificationReceived(new() { ["template_id"] = "gift", ["coins"] = "5" });
        game.OpenLevel();
        told.LogNotificationReceived([]);
        game.Focus(false);
        told.LogNotificationOpened([]);
        Assert.Equal(
            ["Opened app_closed ", "Received app_open_not_playing gift", "Received app_open_playing ", "Opened app_in_background "],
            events.Where(e => e.ScreenName == "Notification").Select(e => $"{e.Name!.Split('_')[1]} {e.Payload!["occasion"]} {e.Payload.GetValueOrDefault("template_id")}"));
    }

    [Fact]
    public void Whoever_reaches_a_milestone_without_playing_is_noticed()
    {
        using var game = new RunningGame((_, level) => level == 20);
        var events = new EventRecorder();
        SDK.Analytics.SetTrackers(events);
        game.OpenLevel();
        game.WinLevel();
        // The game is set straight to level 20 and wins only that one, which is enough for the
        // cheat mark.
        Assert.Single(events, e => e.Name == "GameComplete_20_Cheat");
    }

    [Fact]
    public void A_look_at_other_chapters_is_noticed_once()
    {
        // Picks the last level of a chapter, so the next chapter is close by.
        using var game = new RunningGame((levels, number) => levels.ChaptersConfig!.GetChapter(number)!.LevelNumberFinish == number);
        var events = new EventRecorder();
        SDK.Analytics.SetTrackers(events);
        for (var i = 0; i < 4; i++) game.Drag(new(270, 200), new(270, 700));
        for (var i = 0; i < 4; i++) game.Drag(new(270, 700), new(270, 200));
        // Eight drags, four each way, must leave a single event.
        Assert.Equal(["up"], events.Where(e => e.ScreenName == "Map").Select(e => e.ArgumentValue));
    }
}
