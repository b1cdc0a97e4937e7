/*
 * Takes timed events from their offer through intro, progress, prizes and end, across restarts and
 * kills. Express, Golden and Event build the JSON of an event, and Offer or OfferLater puts a
 * loader with a fake server into the container of a starting game. Once the intro is closed,
 * progress is earned by winning a level with WinLevel or directly with ClaimCollected, and read
 * from the events manager or the inventory. What one start leaves to the next is checked by
 * calling Restart on the earlier game, often with another offer. The two goals in Goals underlie
 * the numbers in the tests.
 */
using Engine;
using Halvark;
using Halvark.LiveOpsClient;
using Halvark.UI;
using InputField = Halvark.UI.DebugElements.InputField;

namespace Tiles.Tests;

/// <summary>Timed events from their intro to their prizes, and what becomes of their progress.</summary>
public class TimedEventTests
{
    /// <summary>
    /// Event puts the settings of the kind in place of SETTINGS. The first goal is full at 1 and
    /// pays 2 undos; the second needs 3 more and pays 20 coins, so 4 is all that an event can take.
    /// </summary>
    static readonly string[] Goals =
    [
        """{ "target": 1, "rewards": [{ "item_type": "power_up_undo", "quantity": 2 }], "objective_settings": SETTINGS }""",
        """{ "target": 3, "rewards": [{ "item_type": "coins", "quantity": 20 }], "objective_settings": SETTINGS }""",
    ];

    /// <summary>
    /// Built from LiveOpsEventKinds.All, so a kind added there is tested without a change here.
    /// </summary>
    public static TheoryData<string> Kinds => [.. LiveOpsEventKinds.All.Select(kind => kind.Id)];

    /// <summary>A kind that lacks something stops here.</summary>
    [Theory]
    [MemberData(nameof(Kinds))]
    public void Every_kind_of_event_is_introduced_with_texts_and_pictures_of_its_own_and_played(string id)
    {
        var kind = LiveOpsEventKinds.Find(id)!;
        using var game = Start(kind);
        Assert.IsType<LiveOpsEventIntroOverlayScreen>(game.TopScreen);
        Assert.All((string[])["title", "intro", "confirmation"], place => Assert.NotNull(App.Current.Language.Translate(kind.Term(place))));
        var pictures = game.TopScreen.Object.Below<Image>().Select(image => image.Sprite?.Name).OfType<string>().Where(name => name.StartsWith("art/"));
        Assert.Equal([], pictures.Where(name => !ContentFiles.Has($"{name}.svg")));

        game.Click("Close");
        game.Advance(1);
        game.OpenLevel();
        Assert.True(game.Get<LiveOpsEventFacade[]>().Single(facade => facade.Kind == kind).IsPlayedInGame);
    }

    [Fact]
    public void The_map_does_not_flash_up_between_the_popups_of_a_start()
    {
        using var before = RunningGame.With(Offer(Express(7)), 15);
        // Without the stored unlocking time the next start announces the daily challenge again, so
        // two popups follow each other.
        App.Current.Preferences.Delete("daily_challenge_unlocking_time");
        using var game = before.Restart();
        Assert.IsType<NewDailyChallengeMessageScreen>(game.TopScreen);

        game.TopScreen.Close();
        // One second in steps of 0.05, so that even a short gap between the two popups would show
        // up at one of the checks.
        for (var time = 0f; time < 1; time += 0.05f)
        {
            game.Advance(0.05);
            Assert.Contains(game.FindAll<Backdrop>(), backdrop => backdrop.Object.Get<UiGroup>()!.Alpha > 0.95f);
        }

        Assert.IsType<LiveOpsEventIntroOverlayScreen>(game.TopScreen);
        game.TopScreen.Close();
        game.Advance(0.3);
        Assert.Empty(game.FindAll<Backdrop>());
    }

    [Theory]
    [InlineData(false, false)]
    // The program ends in the moment of the win, before the prize is shown.
    [InlineData(true, false)]
    // And the server says nothing at the next start.
    [InlineData(true, true)]
    public void A_new_level_brings_the_express_to_its_next_stop_and_pays_once(bool isKilled, bool isServerSilent)
    {
        using var game = RunningGame.With(Offer(Express(7)), 15);
        Assert.IsType<LiveOpsEventIntroOverlayScreen>(game.TopScreen);
        game.Click("Close");
        game.Advance(1);
        var before = WinLevel(game, isKilled);

        using var silent = isServerSilent ? game.Restart(killed: true, Offer(null)) : null;
        using var again = (silent ?? game).Restart(killed: true, Offer(Express(7)));
        AssertProgress(again, goal: 1, collected: 0);
        // The 2 undos of the first goal have come exactly once, however many starts lay between.
        Assert.Equal(before + 2, again.Get<IInventory>().GetItemCount(PowerUpConstants.PowerUpUndo));
    }

    [Fact]
    public void What_an_event_owes_waits_until_its_look_can_be_had_again()
    {
        using var game = RunningGame.With(Offer(Express(7)), 16);
        game.Click("Close");
        game.Advance(1);
        var before = WinLevel(game, isKilled: true);

        // Its bundle does not come, so that another one of its kind is played, and owes something as well.
        var themed = Express(7).Replace("\"start_at\"", """ "parameters": { "payload": { "asset_bundle_id_key": "gone" } }, "start_at" """.Trim());
        using var beside = game.Restart(killed: true, Offer(themed, Express(6)));
        // Event 7 still owes its 2 undos; they must be neither paid nor dropped while its look is
        // missing.
        Assert.Equal(before, beside.Get<IInventory>().GetItemCount(PowerUpConstants.PowerUpUndo));
        beside.Advance(8);
        beside.Click("Close");
        beside.Advance(1);
        WinLevel(beside, isKilled: true);

        // Both starts must end with the same sum: 2 undos for event 7 and 2 for event 6, with each
        // event at its second goal.
        for (var start = 0; start < 2; start++)
        {
            using var again = beside.Restart(killed: true, Offer(Express(6), Express(7)));
            Assert.Equal(before + 2 + 2, again.Get<IInventory>().GetItemCount(PowerUpConstants.PowerUpUndo));
            Assert.Equal([1, 1], new[] { 6, 7 }.Select(id => Express(again).GetEventById(id)!.ActiveGoalIndex));
        }
    }

    /// <summary>The progress of events lies in a file of its own.</summary>
    [Fact]
    public void Killed_at_any_write_a_level_its_progress_and_its_prize_are_there_together()
    {
        using var game = RunningGame.With(Offer(Express(7)), 16);
        game.Click("Close");
        game.Advance(1);
        OpenLevel(game);
        var undos = game.Get<IInventory>().GetItemCount(PowerUpConstants.PowerUpUndo);
        // All four values are compared together, because they must not drift apart: from (15, 0,
        // 0, undos) to (16, 1, 0, undos + 2). Goal index 1 with 0 collected means that the first
        // goal is done and the win was not counted twice.
        game.KillAtEachWrite(() => EndLevel(game), next =>
        {
            var played = Express(next).ActiveUnlockedEvent!;
            return (next.Get<Records>().MaxLevelNumberWon, played.ActiveGoalIndex, played.ActiveGoal!.Collected, next.Get<IInventory>().GetItemCount(PowerUpConstants.PowerUpUndo));
        }, before: (15, 0, 0, undos), after: (16, 1, 0, undos + 2));
    }

    [Fact]
    public void An_event_that_arrives_during_a_level_pays_for_the_next_one()
    {
        using var game = RunningGame.With(Offer(Express(7)), 16);
        game.Click("Close");
        var answer = new TaskCompletionSource();
        // The events are held back until the first win is over, so only the level opened by "Next"
        // may count.
        using var late = game.Restart(change: OfferLater(answer.Task, Express(7)));
        var before = WinLevel(late, isKilled: false);
        answer.SetResult();
        late.Advance(1);
        late.Click("Next");
        late.Advance(6);
        EndLevel(late);
        // Had the first win counted as well, the second goal would hold 1 by now.
        AssertProgress(late, goal: 1, collected: 0);
        Assert.Equal(before + 2, late.Get<IInventory>().GetItemCount(PowerUpConstants.PowerUpUndo));
    }

    /// <summary>
    /// The same 20 coins, once as plain coins and once inside a chest, which are shown on different
    /// screens.
    /// </summary>
    [Theory]
    [InlineData("""{ "item_type": "coins", "quantity": 20 }""", typeof(LiveOpsEventRewardsScreen))]
    [InlineData("""{ "item_type": "chest", "quantity": 1, "payload": { "content": [{ "reward_type": "coins", "quantity": 20 }] } }""", typeof(RewardsScreen))]
    public void Coins_of_a_goal_fly_into_their_bar_and_are_paid_once(string prize, Type shownOn)
    {
        using var game = RunningGame.With(Offer(Express(7).Replace("""{ "item_type": "coins", "quantity": 20 }""", prize)), 17);
        game.Click("Close");
        game.Advance(1);
        // The 3 fill the first goal with 1 and leave 2 of 3 in the second, so the win below
        // completes the goal that pays the coins.
        Express(game).ClaimCollected(3);
        game.OpenLevel();
        game.Advance(4);
        game.Get<IGameModel>().Game!.ForceWinGame();
        game.Advance(2);
        if (game.TopScreen is CoinsForWinsScreen) game.Click("coins_for_wins/continue");
        // Steps of 0.1 catch the screen soon after it opens, before the coins have landed; the
        // loop gives up after 200.
        for (var i = 0; i < 200 && game.TopScreen.GetType() != shownOn; i++) game.Advance(0.1);

        var bar = game.TopScreen.Object.Below<CoinsBalanceBar>().Single();
        var coins = game.Get<IInventory>().GetItemCount(InventoryItemIds.Coins);
        // The inventory has the 20 coins already, while the bar shows the count without them until
        // they land.
        Assert.Equal(coins - 20, bar.Count);
        Assert.IsType(shownOn, game.TopScreen);
        game.Advance(1);
        if (game.TopScreen is RewardsScreen) game.Click("rewards/claim");
        game.Advance(6);
        Assert.IsNotType(shownOn, game.TopScreen);
        Assert.All(game.FindAll<CoinsBalanceBar>().Append(bar), it => Assert.Equal(coins, it.Count));
        Assert.Equal(coins, game.Get<IInventory>().GetItemCount(InventoryItemIds.Coins));
    }

    /// <summary>
    /// The player stands at 2 of 3 in the second goal. A target of 2 or 0 makes that goal full
    /// without a win, so the start itself has to pay the 20 coins.
    /// </summary>
    [Theory]
    [InlineData(2)]
    [InlineData(0)]
    public void A_goal_whose_target_was_lowered_pays_at_the_next_start_and_only_then(int target)
    {
        using var game = RunningGame.With(Offer(Express(7)), 15);
        game.Click("Close");
        game.Advance(1);
        Express(game).ClaimCollected(3);
        var coins = game.Get<IInventory>().GetItemCount(InventoryItemIds.Coins);

        using var lowered = game.Restart(change: Offer(Express(7).Replace("\"target\": 3", $"\"target\": {target}")));
        Assert.Equal(coins + 20, lowered.Get<IInventory>().GetItemCount(InventoryItemIds.Coins));
        Assert.Null(Express(lowered).ActiveEvent);
        using var again = lowered.Restart();
        Assert.Equal(coins + 20, again.Get<IInventory>().GetItemCount(InventoryItemIds.Coins));
    }

    [Fact]
    public void A_win_passes_a_goal_that_was_full_before_and_pays_it_once()
    {
        using var game = RunningGame.With(Offer(Express(7)), 15);
        game.Click("Close");
        game.Advance(1);
        Express(game).ClaimCollected(2);
        // ClaimCollected(2) filled the first goal and put 1 into the second; going back makes the
        // full first goal the active one. The win must pass it and add its 1 to the second, which
        // gives 2.
        game.Get<LevelExpressFacade>().Cheats.GoToNthGoal(0);
        var before = WinLevel(game, isKilled: false);
        AssertProgress(game, goal: 1, collected: 2);
        Assert.Equal(before + 2, game.Get<IInventory>().GetItemCount(PowerUpConstants.PowerUpUndo));
    }

    /// <summary>The second goal asks for nothing, so the level that fills the first one wins both.</summary>
    [Fact]
    public void A_goal_without_a_target_comes_with_the_one_before()
    {
        using var game = RunningGame.With(Offer(Express(7).Replace("\"target\": 3", "\"target\": 0").Replace("\"coins\"", "\"power_up_undo\"")), 16);
        game.Click("Close");
        game.Advance(1);
        var before = WinLevel(game, isKilled: false);
        Assert.Null(Express(game).ActiveEvent);
        // The first goal gives 2 and the second 20, whose coins were turned into undos above so
        // that one count shows both.
        Assert.Equal(before + 2 + 20, game.Get<IInventory>().GetItemCount(PowerUpConstants.PowerUpUndo));

        // Nothing more is promised.
        Assert.Contains(game.Find<LiveOpsEventProgressBar>().Object.Below<Image>(), picture => picture.Sprite == Art.Check);
    }

    /// <summary>Also when something comes over the screens that close.</summary>
    [Theory]
    [InlineData("Close", typeof(HomeScreen), false)]
    [InlineData("Revive", typeof(GameScreen), true)]
    [InlineData("Revive", typeof(GameScreen), true, true)]
    public void Whoever_gives_up_a_level_is_warned_and_can_still_go_on(string button, Type leadsTo, bool goesOn, bool isCovered = false)
    {
        using var game = RunningGame.With(Offer(Express(7, warns: true)), 15);
        game.Click("Close");
        game.Advance(1);
        game.OpenLevel();
        game.Advance(4);
        game.Get<IInventory>().Add(InventoryItemIds.Coins, 100);
        game.LoseLevel();
        game.Click("Map");
        Assert.IsType<LiveOpsEventConfirmationScreen>(game.TopScreen);

        game.Click(button);
        if (isCovered)
        {
            // The popup is pushed while the screens may still be closing, and Escape takes it away
            // again; going on must survive both.
            game.Screens.Push<ShopErrorPopup, SimplePopupIntent>(new ShopErrorPopupIntent());
            game.Advance(2);
            game.Press(Key.Escape);
        }

        game.Advance(8);
        Assert.IsType(leadsTo, game.TopScreen);
        Assert.Equal(goesOn, game.Get<IGameModel>().Game is { IsActive: true });
    }

    [Fact]
    public void A_lost_replay_speaks_of_no_event()
    {
        using var game = RunningGame.With(Offer(Express(7, warns: true)), 15);
        game.Click("Close");
        game.Advance(1);
        // Level 12 lies behind level 15, where the player stands, so this is a replay. The event
        // is set to warn, yet no warning may stand between "Map" and the home screen.
        game.Get<MapGame>().PlayLevelFromMap(12);
        game.Advance(8);
        game.LoseLevel();
        Assert.Empty(game.FindAll<LiveOpsEventProgressBar>());

        game.Click("Map");
        game.Advance(6);
        Assert.IsType<HomeScreen>(game.TopScreen);
    }

    [Fact]
    public void A_tap_on_the_bar_itself_leads_to_the_list_of_goals()
    {
        using var game = RunningGame.With(Offer(Express(7)), 15);
        game.Click("Close");
        game.Advance(1);
        var bar = game.TopScreen.Object.Below<ProgressBarAnimator>().First(it => it.Object.IsShown).Object;
        var at = game.Get<Camera>().ToScreen(bar.WorldPosition);
        // A drag that ends where it began is a tap at that point of the screen, so the place
        // itself is tested and not a button picked by the test.
        game.Drag(at, at);
        game.Advance(1);
        Assert.IsType<LiveOpsEventProgressionScreen>(game.TopScreen);
    }

    [Fact]
    public void Wherever_the_map_comes_to_rest_the_bar_covers_no_level()
    {
        using var game = RunningGame.With(Offer(Express(7)), 30);
        game.Click("Close");
        game.Advance(1);
        var bar = game.Find<LiveOpsEventProgressBar>().Object;
        var firstLevel = game.FindAll<LevelNode>().Min(node => node.Object.WorldPosition.X + node.Token.Ground.Object.Box.Rect.X);
        Assert.InRange(bar.WorldPosition.X + bar.Box.Rect.Right, -540, firstLevel);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void While_the_map_moves_on_neither_the_bar_nor_the_journal_opens(bool pressesBar)
    {
        using var game = RunningGame.With(Offer(Express(7)), 15);
        game.Click("Close");
        game.Advance(1);
        TileGameCategorySetManager.PolaroidFtueShown = true;
        // Raising the record to 17 while the map still stands at 15 gives ShowMap levels to move
        // past.
        game.Get<Records>().MaxLevelNumberWon = 17;
        game.Get<NavigationHelper>().ShowMap("", -1).Forget();
        // Waits for the unlocking to begin, at most 100 steps of 0.1; a click made earlier would
        // prove nothing.
        for (var i = 0; i < 100 && !game.Get<MapLevelUnlockers>().IsBlockingPlaying; i++) game.Advance(0.1);
        game.Click(Button());
        Assert.IsType<HomeScreen>(game.TopScreen);

        game.Advance(12);
        game.Click(Button());
        Assert.IsNotType<HomeScreen>(game.TopScreen);

        SceneObject Button() => pressesBar ? game.Find<LiveOpsEventProgressBar>().Object : game.Find<JournalButton>().Object.Below<HalvarkButton>().First().Object;
    }

    /// <summary>
    /// Three days are told as "02d 23h" because the start and the intro have already used up a
    /// little of the time. Without seconds the sum is null, so the event has no end and no label of
    /// that form may appear.
    /// </summary>
    [Theory]
    [InlineData(null, "")]
    [InlineData(86400 * 3, "02d 23h")]
    public void The_bar_tells_the_time_left_of_an_event_that_ends(int? seconds, string expected)
    {
        using var game = RunningGame.With(Offer(Express(7, end: new TestOptions().Start.ToUnixTimeSeconds() + seconds)), 15);
        game.Click("Close");
        game.Advance(1);
        Assert.Equal(expected, string.Concat(game.Find<LiveOpsEventProgressBar>().Object.Below<Label>().Select(label => label.Text).Where(text => text.EndsWith('d') || text.EndsWith('h'))));
    }

    [Fact]
    public void Testers_see_no_bar_in_the_popups_of_an_event_that_does_not_run()
    {
        using var game = new RunningGame();
        foreach (var kind in LiveOpsEventKinds.All)
        {
            game.Screens.Push<LiveOpsEventProgressionScreen, LiveOpsEventIntent>(new(kind.Id));
            game.Advance(1);
            Assert.DoesNotContain(game.TopScreen.Object.Below<LiveOpsEventProgressBar>(), bar => bar.Object.IsShown);
        }
    }

    [Fact]
    public void Progress_outlives_a_silent_server_and_other_events_and_is_forgotten_with_its_event()
    {
        using var game = RunningGame.With(Offer(Express(7)), 15);
        game.Click("Close");
        game.Advance(1);
        Express(game).ClaimCollected(3);
        // Of the 3, 1 fills the first goal and 2 stay in the second.
        AssertProgress(game, goal: 1, collected: 2);

        // A silent server says nothing about event 7, so its progress must be kept, even though no
        // event runs.
        using var silent = game.Restart(change: Offer(null));
        Assert.Null(Express(silent).ActiveEvent);
        // Beside golden tiles the express is not offered, but it is not over either.
        using var beside = silent.Restart(change: Offer(Golden(8), Express(7)));
        Assert.Null(Express(beside).ActiveEvent);
        using var back = beside.Restart(change: Offer(Express(7)));
        AssertProgress(back, goal: 1, collected: 2);

        // This answer does speak of events and leaves 7 out, so 7 is over and its progress goes;
        // offered again, it begins at (0, 0).
        using var gone = back.Restart(change: Offer(Express(9)));
        using var anew = gone.Restart(change: Offer(Express(7)));
        Assert.Equal((0, 0), (Express(anew).ActiveEvent!.ActiveGoalIndex, Express(anew).ActiveEvent!.ActiveGoal!.Collected));
    }

    /// <summary>
    /// Each row pairs stored progress with pending rewards, and the gaps differ: an entry that is
    /// null, a missing list, an index of -1 with a null inside a list, and a goal that is null.
    /// </summary>
    [Theory]
    [InlineData("""{ "7": null }""", "null")]
    [InlineData("""{ "7": { "state": 1, "active_goal_index": 1, "objectives": null } }""", """{ "PendingRewards": null, "LiveOpsEventId": 7, "RemainingAmountToCollect": 1 }""")]
    [InlineData("""{ "7": { "state": 1, "active_goal_index": -1, "objectives": [null] } }""", """{ "PendingRewards": [null], "LiveOpsEventId": 7, "RemainingAmountToCollect": 1 }""")]
    [InlineData("""{ "7": { "state": 1, "objectives": [{ "objective_model": { "objective_goals": [null] } }] } }""", "[]")]
    public void Stored_progress_with_gaps_does_not_keep_an_event_from_running(string progress, string pending)
    {
        using var game = RunningGame.With(Offer(Express(7)), 15);
        game.Click("Close");
        game.Advance(1);
        // Written past the events manager, so that the next start has to read the damaged data.
        SimpleStorage.Instance.Save("level_express", JSON.DeserializeObject(progress));
        App.Current.Preferences.Set("level_express_rewards_pending", pending);
        App.Current.Preferences.Save();

        using var again = game.Restart(killed: true);
        Express(again).ClaimCollected(1);
        Assert.Equal(7, Express(again).ActiveUnlockedEvent?.Id);
    }

    [Fact]
    public void An_event_that_has_lost_its_last_goals_makes_way_for_the_next_one()
    {
        using var game = RunningGame.With(Offer(Express(7), Express(6)), 15);
        game.Click("Close");
        game.Advance(1);
        // The first goal takes 1 and the second the other, so goal index 1 is in play. With goals:
        // 1 that index no longer exists, and event 6 has to take over.
        Express(game).ClaimCollected(2);
        Assert.Equal((7, 1), (Express(game).ActiveEvent!.Id, Express(game).ActiveEvent!.ActiveGoalIndex));

        using var again = game.Restart(change: Offer(Express(7, goals: 1), Express(6)));
        Assert.Equal(6, Express(again).ActiveEvent?.Id);
    }

    /// <summary>The player came too late for its intro.</summary>
    [Fact]
    public void An_event_that_nobody_has_met_makes_way_at_its_end()
    {
        // The end is 600 seconds away and the game is minimised for 700, so the event runs out in
        // between. The home screen at the start shows that no intro was given with so little time
        // left.
        var end = new TestOptions().Start.AddMinutes(10).ToUnixTimeSeconds();
        using var game = RunningGame.With(Offer(Express(7, end: end), Express(6)), 15);
        Assert.IsType<HomeScreen>(game.TopScreen);
        game.Minimise(700);
        game.Advance(2);
        Assert.Equal(6, Express(game).ActiveEvent?.Id);
    }

    /// <summary>
    /// Level 150 is the last that still invites; at 151 nothing new is left to win.
    /// </summary>
    [Theory]
    [InlineData(150, typeof(LiveOpsEventIntroOverlayScreen))]
    [InlineData(151, typeof(HomeScreen))]
    public void Only_players_with_new_levels_ahead_are_invited(int level, Type shown)
    {
        using var game = RunningGame.With(Offer(Express(7)), level);
        game.Advance(4);
        Assert.IsType(shown, game.TopScreen);
    }

    [Fact]
    public void The_last_level_still_pays_and_leaves_neither_a_bar_nor_a_next_event()
    {
        using var game = RunningGame.With(Offer(Express(7), Express(6)), 150);
        game.Click("Close");
        game.Advance(1);
        Assert.True(game.Find<LiveOpsEventProgressBar>().Object.IsShown);
        var before = WinLevel(game, isKilled: false);
        Assert.Equal(before + 2, game.Get<IInventory>().GetItemCount(PowerUpConstants.PowerUpUndo));

        game.Get<NavigationHelper>().ShowMap("", -1).Forget();
        game.Advance(8);
        Assert.DoesNotContain(game.FindAll<LiveOpsEventProgressBar>(), bar => bar.Object.IsShown);
        // Ending event 7 would otherwise make room for event 6, but with no level ahead none may
        // start.
        Express(game).FinalizeActiveEvent(LiveOpsEventState.Ended);
        game.Advance(2);
        Assert.Null(Express(game).ActiveEvent);
    }

    [Fact]
    public void What_an_event_has_no_room_for_is_lost_and_the_next_one_begins()
    {
        using var game = RunningGame.With(Offer(Express(7), Express(6)), 15);
        game.Click("Close");
        game.Advance(1);
        var manager = Express(game);
        var states = new List<LiveOpsEventState>();
        manager.StateChanged += changed => states.Add(changed.State);
        // Event 7 has room for 1 + 3 = 4, so 21 of the 25 are dropped and not carried over: event
        // 6 starts at 0.
        manager.ClaimCollected(25);
        Assert.Equal([LiveOpsEventState.Completed, LiveOpsEventState.Started], states);
        Assert.Equal((6, 0), (manager.ActiveEvent!.Id, manager.ActiveEvent.ActiveGoal!.Collected));
        // The player has not met it yet.
        Assert.Null(manager.ActiveUnlockedEvent);
    }

    /// <summary>An event whose time has run out may still have to be paid, but a level that is begun later earns nothing in it.</summary>
    [Fact]
    public void A_past_event_earns_nothing_more_and_is_told_apart_from_the_running_one()
    {
        using var game = RunningGame.With(Offer(Express(7), Express(6)), 15);
        game.Click("Close");
        game.Advance(1);
        var events = new EventRecorder();
        SDK.Analytics.SetTrackers(events);
        // The past event is taken before it is ended, because ActiveEvent no longer gives it
        // afterwards.
        var (manager, past) = (Express(game), Express(game).ActiveEvent!);
        manager.LastInteractedEventId = past.Id;
        manager.FinalizeActiveEvent(LiveOpsEventState.Ended);
        var before = WinLevel(game, isKilled: true);
        // Naming the past event credits the claim to 7, although 6 runs by now; the completion
        // must be reported with the number 7.
        manager.ClaimCollected(25, past);
        Assert.Equal(["Event_End 7", "Event_Start 6", "Event_Complete 7"], events.Where(e => e.ArgumentType == "event_id").Select(e => $"{e.Name} {e.ArgumentValue}"));

        using var again = game.Restart(killed: true, Offer(Express(9)));
        Assert.Equal(before, again.Get<IInventory>().GetItemCount(PowerUpConstants.PowerUpUndo));
    }

    [Fact]
    public void Golden_tiles_are_collected_or_crumble_and_stay_as_many_when_shuffled()
    {
        using var game = RunningGame.With(Offer(Golden(8)), 15);
        game.Click("Close");
        game.Advance(1);
        game.OpenLevel();
        game.Advance(4);
        var (played, mechanics) = (game.Get<IGameModel>().Game!, game.Get<GoldenTileFacade>().Mechanics);
        // Minimum and maximum are both 3, so the number does not depend on chance.
        Assert.Equal(3, mechanics.GoldenTiles.Count);
        var icons = Icons();

        // One tile gets phase 2 while the others stay at 4, so the shuffles can be seen to carry
        // the phases along: 2, 4 and 4 must still be there.
        mechanics.GoldenTiles[0].SetChippingPhase(2, shouldPlayChippingParticles: false);
        for (var i = 0; i < 5; i++) game.Get<GoldenTilesShuffler>().Shuffle(played.Board);
        Assert.Equal([2, 4, 4], mechanics.GoldenTiles.Select(tile => tile.ChippingPhase).Order());
        Assert.Equal(mechanics.GoldenTiles.ToHashSet(), played.Board.Where(tile => tile.IsGoldenTile).ToHashSet());
        Assert.Equal(icons, Icons());

        // Whoever leaves a golden tile lying for four taps has lost it.
        played.MoveToHand(mechanics.GoldenTiles[0], ignoreTilesAbove: true, clickedByPlayer: true, moveImmediate: false);
        Assert.Equal((1, 2), (mechanics.CollectedGoldenTilesOnLevel, mechanics.GoldenTiles.Count));

        // Taken back at once, while its shell is still on the way to the counter.
        game.Get<PowerUpsProvider>().GetPowerUp(PowerUpConstants.PowerUpUndo)!.UseForFree();
        for (var i = 0; i < 5; i++) game.Get<GoldenTilesShuffler>().Shuffle(played.Board);
        // The tile that was taken back must have its own icon again, or the board would no longer
        // hold the same set.
        Assert.Equal(icons, Icons());
        game.Advance(2);
        Assert.Equal(mechanics.GoldenTiles.ToHashSet(), played.Board.Where(tile => tile.IsGoldenTile).ToHashSet());
        game.WinLevel();
        if (game.TopScreen is CoinsForWinsScreen) game.Click("coins_for_wins/continue");
        game.Advance(12);
        var progress = game.Get<GoldenTileFacade>().EventsManager.ActiveEvent!;
        // The goals have room for 4 and the level holds 3 golden tiles, so nothing is cut off and
        // the sums must agree.
        Assert.Equal(mechanics.CollectedGoldenTilesOnLevel, progress.Goals.Sum(goal => goal.Collected));

        // Sorted, because a shuffle changes places but not which icons there are.
        string Icons() => string.Join(' ', played.Board.Select(tile => tile.TileIcon).Order());
    }

    [Fact]
    public void The_level_that_the_intro_leads_to_counts_already()
    {
        using var game = RunningGame.With(Offer(Golden(8)), 15);
        game.Click(game.TopScreen.Object.Below<HalvarkButton>().Single(button => button.Object.Name == "Play").Object);
        while (!game.Get<ISceneLoader>().IsDuringTransition) game.Frame(0.05);
        // The check is made as soon as the transition begins: the event must count as met before
        // the level is there.
        Assert.Equal(8, game.Get<GoldenTileFacade>().EventsManager.ActiveUnlockedEvent?.Id);
    }

    [Fact]
    public void Testers_set_what_was_collected_and_move_between_goals()
    {
        using var game = RunningGame.With(Offer(Golden(8)), 15);
        game.Click("Close");
        game.Advance(1);
        game.OpenLevel();
        game.Advance(4);
        var facade = game.Get<GoldenTileFacade>();
        // The view must have exactly two input fields, first the collected amount and then the
        // goal; otherwise both are null and the calls below fail.
        var (collected, goal) = game.Get<IDebugViewModel[]>().OfType<DebugViewLiveOpsModel>().Single().GetView().OfType<InputField>().ToArray() is [var first, var second] ? (first, second) : default;
        collected.OnEndEditHandler!("5");
        collected.OnEndEditHandler!("6");
        Assert.Equal(6, facade.Mechanics.CollectedGoldenTilesOnLevel);
        Assert.Contains(game.TopScreen.Object.Below<Label>(), label => label.Text == "6/3");

        // Testers count goals from 1, so 0 and 9 are out of range and change nothing, while "2"
        // leads to index 1.
        goal.OnEndEditHandler!("0");
        goal.OnEndEditHandler!("9");
        Assert.Equal(0, facade.EventsManager.ActiveEvent!.ActiveGoalIndex);
        goal.OnEndEditHandler!("2");
        Assert.Equal(1, facade.EventsManager.ActiveEvent.ActiveGoalIndex);
        goal.OnEndEditHandler!("1");
        Assert.Equal(0, facade.EventsManager.ActiveEvent.ActiveGoalIndex);
    }

    /// <summary>Up to its intro, with all that it can have switched on.</summary>
    internal static RunningGame Start(LiveOpsEventKind kind)
    {
        // Every name in GoalSettings gets the same value, 3, so a setting added to a kind is
        // covered too.
        var settings = JSON.Serialize(new { key = kind.Id, payload = kind.GoalSettings.ToDictionary(name => name, _ => 3) });
        return RunningGame.With(Offer(Event(7, kind.Id, settings)), 15);
    }

    /// <returns>How often the player could undo before.</returns>
    static int WinLevel(RunningGame game, bool isKilled)
    {
        // The count is read after OpenLevel and before EndLevel: gifts for unlocking are in it
        // already, and the prizes of the event are not yet.
        OpenLevel(game);
        var before = game.Get<IInventory>().GetItemCount(PowerUpConstants.PowerUpUndo);
        EndLevel(game, isKilled);
        return before;
    }

    /// <summary>
    /// Unlocking is asked for by hand with level 16, so that no gift falls into the win and blurs
    /// the difference in undos.
    /// </summary>
    static void OpenLevel(RunningGame game)
    {
        game.OpenLevel();
        game.Advance(4);
        // What a win unlocks comes as a gift.
        foreach (var unlocker in game.Get<PowerUpsUnlockerProvider>().AllUnlockers) unlocker.TryToUnlockBasedOnLevel(16);
    }

    static void EndLevel(RunningGame game, bool isKilled = false)
    {
        game.Get<IGameModel>().Game!.ForceWinGame();
        // With isKilled the method returns soon after the win, before the prize is shown, so that
        // the caller can kill the game there. Otherwise the 12 further seconds let the prizes be
        // shown and paid.
        game.Advance(isKilled ? 1 : 2);
        if (game.TopScreen is CoinsForWinsScreen) game.Click("coins_for_wins/continue");
        if (!isKilled) game.Advance(12);
    }

    static LiveOpsEventsManager Express(RunningGame game) => game.Get<LevelExpressFacade>().EventsManager;

    static void AssertProgress(RunningGame game, int goal, int collected)
    {
        var active = Express(game).ActiveUnlockedEvent!;
        Assert.Equal((7, goal, collected), (active.Id, active.ActiveGoalIndex, active.ActiveGoal!.Collected));
    }

    static string Express(int id, bool warns = false, int goals = 2, long? end = null) => Event(
        id, "level_express", $$"""{ "key": "level_express", "payload": { "confirmation_popup_enabled": {{(warns ? "true" : "false")}}, "progression_popup": true } }""", goals, end);

    static string Golden(int id) => Event(
        id, "golden_tiles",
        """{ "key": "golden_tiles", "payload": { "confirmation_popup_enabled": false, "min_amount_golden_tiles": 3, "max_amount_golden_tiles": 3 } }""");

    /// <summary>
    /// The settings go in after the goals are joined, so each goal gets the same ones. With goals:
    /// 1 only the goal that pays undos is left; an end of null is written as the JSON word null.
    /// </summary>
    internal static string Event(int id, string type, string settings, int goals = 2, long? end = null) => $$"""
        {
          "event_id": {{id}}, "type_key": "{{type}}", "start_at": 0, "end_at": {{end?.ToString() ?? "null"}},
          "objectives": [{ "objective": { "id": 1, "objective_goals": [{{string.Join(',', Goals.Take(goals)).Replace("SETTINGS", settings)}}] } }]
        }
        """;

    /// <param name="events">Null: the server says nothing.</param>
    internal static Action<Container> Offer(params string[]? events) => OfferLater(Task.CompletedTask, events);

    /// <summary>
    /// The events come once the task is completed; a completed one, as Offer passes, brings them
    /// without a wait.
    /// </summary>
    static Action<Container> OfferLater(Task answer, params string[]? events) => container =>
    {
        var loader = new EventLoaderFromLiveOps(new Server(answer, events), Fake.Of<IAssetBundleLoader>());
        loader.Initialize();
        container.Replace(loader);
    };

    sealed class Server(Task answer, string[]? events) : ILiveOpsManager
    {
        public int[]? AbVariantsIds => null;

        public Task<Shop?> LoadLiveOpsShopCatalog() => Task.FromResult<Shop?>(null);

        public async Task<EventsCurrentResponse?> LoadLiveOpsEvents()
        {
            await answer;
            // Null stands for a server that says nothing, after which progress must be kept; an
            // answer that leaves an event out ends it.
            return events == null ? null : JSON.Deserialize<EventsCurrentResponse>($$"""{ "events": [{{string.Join(',', events)}}] }""");
        }
    }
}
