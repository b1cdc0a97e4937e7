/*
 * Drives the debug screen in a running game: which tabs players and testers get, and what fields
 * and buttons do to the inventory, records, scrapbook, level usage and board. A typical test calls
 * SetDebugMode, which decides what tabs there are, then Open, and takes a tab's element models
 * with Tab. Press and Type call the handlers of those models directly, without a tap on the
 * screen, and the result is read from the game's services or screens.
 */
using Engine;
using Halvark;
using Halvark.UI;
using Halvark.UI.DebugElements;

namespace Tiles.Tests;

public class DebugInfoScreenTests
{
    [Fact]
    public void Players_see_three_tabs_and_no_token_and_testers_all()
    {
        using var game = new RunningGame();
        App.Current.Preferences.Set("KVQ_GameServer_Token", "secret");
        Assert.Equal(["General", "Ad"], Open(game));
        Assert.DoesNotContain(Labels(game), text => text.Contains("secret"));
        game.Press(Key.Escape);

        SetDebugMode();
        Assert.Equal(["General", "Game Flow", "Popups", "Shop", "Edit DDA", "LiveOps", "Ad", "DateTime"], Open(game));
        Assert.Contains(Labels(game), text => text.Contains("secret"));
        game.Press(Key.Escape);

        game.OpenLevel();
        // The DDA and Level tabs join the list only now that a level is open.
        Assert.Equal(["General", "Game Flow", "Popups", "Shop", "Edit DDA", "DDA", "LiveOps", "Ad", "Level", "DateTime"], Open(game));
    }

    [Fact]
    public void A_tab_that_fails_leaves_the_others_alone()
    {
        using var game = RunningGame.With(container => container.Instance<IDebugViewModel>(new BrokenTab()), 3, expectsExceptions: true);
        Assert.Equal(["General", "Broken", "Ad"], Open(game));
        Assert.NotEmpty(Tab(game, "General"));
        Tab(game, "Broken");
        Assert.Contains("It broke.", Labels(game));
    }

    [Fact]
    public void The_last_of_ten_quick_taps_hits_no_tab_and_later_ones_do()
    {
        using var game = new RunningGame();
        // Pushed without Open, which would wait past the time in which taps on tabs are refused:
        // at 0.8 seconds the click fails, at 1.2 it works.
        game.Screens.Push<DebugInfoScreen>();
        game.Advance(0.8);
        var screen = (DebugInfoScreen)game.TopScreen;
        var tab = screen.Object.Below<ButtonElementView>().Single(view => view.Label.Text == "Ad").Object;
        Assert.Throws<TestFailure>(() => game.Click(tab));

        game.Advance(0.4);
        game.Click(tab);
        Assert.Equal("Ad", screen.ListView.CurrentTab);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Every_popup_opens_and_closes(bool isInGame)
    {
        using var game = new RunningGame();
        SetDebugMode();
        // The system's own dialog is missing here.
        var names = Buttons().Where(button => button.Interactable).Select(button => button.LabelText).Except(["Show Rate Us Popup"]).ToArray();
        // Guards the loop below, which would pass without checking anything if the list were
        // empty.
        Assert.InRange(names.Length, 20, 40);
        foreach (var name in names)
        {
            // The button is looked up anew by name, because the popup before may have led away
            // from the debug screen. Buttons then opens it again, and the level too if isInGame.
            var button = Buttons().Single(button => button.LabelText == name);
            var top = TopOfAll(game);
            button.OnClick!();
            game.Advance(0.5);
            Assert.True(TopOfAll(game) != top, name);
            // Closing one popup can leave or bring up another, so this goes on until a plain
            // screen is on top, ten times at most to keep the test from hanging.
            for (var i = 0; TopOfAll(game) is not (DebugInfoScreen or HomeScreen or GameScreen) && i < 10; i++)
            {
                TopOfAll(game).Close();
                game.Advance(3);
            }
        }

        IEnumerable<Halvark.UI.DebugElements.Button> Buttons()
        {
            if (isInGame && game.TopScreen is HomeScreen) game.OpenLevel();
            if (game.TopScreen is not DebugInfoScreen) Open(game);
            return Tab(game, "Popups").OfType<Halvark.UI.DebugElements.Button>();
        }
    }

    [Fact]
    public void What_is_typed_changes_the_progress_if_it_is_a_number()
    {
        using var game = new RunningGame();
        SetDebugMode();
        Open(game);
        var lines = Tab(game, "Game Flow");
        var inventory = game.Get<IInventory>();
        Type(lines, "Undo", "7");
        Assert.Equal(7, inventory.GetItemCount("powerup_undo"));
        // A lone minus is no number and leaves the 7 as it is, while -3 is one and is raised to 0.
        Type(lines, "Undo", "-");
        Assert.Equal(7, inventory.GetItemCount("powerup_undo"));
        Type(lines, "Undo", "-3");
        Assert.Equal(0, inventory.GetItemCount("powerup_undo"));

        var records = game.Get<IRecords>();
        Type(lines, "Set Max. Level Won (needs restart, increment only)", "20");
        // A lower number is ignored, so 3 leaves both records at 20; one far too high is cut to
        // the count of levels.
        Type(lines, "Set Max. Level Won (needs restart, increment only)", "3");
        Assert.Equal((20, 20), (records.MaxLevelNumberWon, records.LastLevelUnlockShown));
        Type(lines, "Set Max. Level Won (needs restart, increment only)", "1000000");
        Assert.Equal(game.Get<ITileGameChapterLevelManager>().ChaptersConfig!.LevelsCount, records.MaxLevelNumberWon);
    }

    [Fact]
    public void Pieces_of_the_scrapbook_are_won_as_if_it_had_been_yesterday()
    {
        using var game = ScrapbookGame.Start(pieces: 2);
        SetDebugMode();
        Open(game);
        var (lines, challenge) = (Tab(game, "Game Flow"), game.Get<IDailyChallengeModel>());
        foreach (var (typed, won, state) in new[]
        {
            ("3", 3, DailyChallengeSegmentState.Playable), ("99", 4, DailyChallengeSegmentState.Completed), ("-1", 0, DailyChallengeSegmentState.Playable),
        })
        {
            // The pieces leave today's allowance whole: with 3 of 4 won the next is Playable at
            // once. 99 is cut to 4 and -1 raised to 0.
            Type(lines, "Set DC segments Won", typed);
            var scrapbook = challenge.CurrentScrapbook!;
            Assert.Equal((won, state), (scrapbook.CurrentSegmentIndex, scrapbook.GetCurrentSegmentState()));
            // What is kept of the previous screen has to follow the same number, down as well as
            // up.
            Assert.Equal(won, ScrapbookScreenData.LoadPreviousScreenData(scrapbook, hasCurrentRewards: false).PictureModels.Sum(picture => picture.CompletedSegments));
        }
    }

    [Fact]
    public void The_usage_of_a_level_is_stored_as_a_whole_or_not_at_all()
    {
        using var game = new RunningGame();
        SetDebugMode();
        Open(game);
        var lines = Tab(game, "Edit DDA");
        var journal = game.Get<LevelUsageJournal>();
        Type(lines, "Level #", "9");
        Type(lines, "Undo", "4");
        // A negative count holds back the whole set. Undo 4 is stored already, but Retries 2 has
        // to wait while Shuffle holds -1; once that becomes 1, the result is (2, 4, 1).
        Type(lines, "Shuffle", "-1");
        Type(lines, "Retries", "2");
        Assert.Equal((0, 4, 0), Usage());
        Type(lines, "Shuffle", "1");
        Assert.Equal((2, 4, 1), Usage());

        Press(lines, "Previous");
        // The models taken at the start are updated in place: the same Undo field now shows the 0
        // of another level.
        Assert.Equal("0", lines.OfType<InputField>().Single(line => line.LabelText == "Undo").Text);
        Type(lines, "Level #", "nine");
        Press(lines, "Previous");
        Assert.Equal("1", lines.OfType<InputField>().First().Text);

        Press(lines, "Clear all levels");
        game.Click("No");
        Assert.Equal((2, 4, 1), Usage());
        Press(lines, "Clear all levels");
        game.Click("Yes");
        Assert.Equal((0, 0, 0), Usage());

        (int, int, int) Usage() => journal.GetLevelUsageData(9, createIfMissing: true) is { } usage ? (usage.RetryUsage, usage.UndoUsage, usage.ShuffleUsage) : default;
    }

    [Theory]
    [InlineData("Win Game", GameCompletionResult.Victory)]
    [InlineData("Lose Game", GameCompletionResult.LossRevivable)]
    public void A_game_that_is_ended_from_the_tab_goes_on_as_any_other(string button, GameCompletionResult result)
    {
        using var game = new RunningGame();
        SetDebugMode();
        game.OpenLevel();
        Open(game);
        Press(Tab(game, "Game Flow"), button);
        game.Advance(4);
        // A win may bring this screen first, and it has to be passed to get to the result.
        if (game.TopScreen is CoinsForWinsScreen) game.Click("coins_for_wins/continue");
        game.Advance(8);
        Assert.Equal(result, Assert.IsType<ResultScreen>(game.TopScreen).GetCompletionResult());
        ((ResultScreen)game.TopScreen).OnClickHome();
        game.Advance(6);
        Assert.IsType<HomeScreen>(game.TopScreen);
    }

    [Fact]
    public void The_difficulty_is_explained_by_the_help_that_was_needed()
    {
        using var game = new RunningGame((_, level) => level == 25);
        SetDebugMode();
        // Two retries on level 25 come to 1.6 in the formula, and 1.6/4 gives 0.4; level 24 has no
        // usage and so comes to 0.
        game.Get<LevelUsageJournal>().SetLevelUsageData(25, new() { RetryUsage = 2 });
        game.OpenLevel();
        Open(game);
        Tab(game, "DDA");
        Assert.Equal(["levelPain (25) = min(1.6/4, 1) = 0.4", "levelPain (24) = min(0/8, 1) = 0"], Labels(game).Where(text => text.StartsWith("levelPain")).Take(2));
        Assert.Equal("TrueWinRate: 60.00%", game.Get<Cheats>().DdaCheats.GetTrueWinRateText());
    }

    [Fact]
    public void Cheats_lie_over_the_board_once_they_are_switched_on()
    {
        using var game = new RunningGame((levels, number) => levels.GetLevelConfig(number)?.Type == LevelType.Goals);
        SetDebugMode();
        game.OpenLevel();
        // A popup may lie over the board at first. Cheats looks only at the top screen, so the
        // popup has to go.
        if (game.TopScreen is SimplePopup) game.Click("Yes");
        var played = game.Get<IGameModel>().Game!;
        Assert.Empty(Cheats());

        Open(game);
        foreach (var line in Tab(game, "Game Flow").OfType<Halvark.UI.DebugElements.Toggle>().Where(line => line.LabelText is "Show cheats in GameScreen" or "Enable completing goals"))
            line.OnValueChangedHandler!(true);
        game.Press(Key.Escape);
        Assert.Equal(["Complete Goal", "Lose", "Win"], Cheats().Distinct().Order());

        var goal = played.GameModeStates.Goals!.EnumerateGoals().First();
        game.Click("Complete Goal");
        game.Advance(2);
        Assert.Equal(0, goal.TilesCount);
        game.Click("Win");
        Assert.Equal(GameStates.Victory, played.State);

        IEnumerable<string> Cheats() => game.TopScreen.Object.Below<HalvarkButton>().Select(button => button.Object.Name).Where(name => name is "Win" or "Lose" or "Jump" or "Complete Goal");
    }

    [Fact]
    public void Debug_play_asks_for_the_seed_of_the_board()
    {
        using var game = new RunningGame();
        TileGameConfig.EnableDebugPlayOverride.Value = true;
        game.OpenLevel();
        Assert.IsType<DebugPlayScreen>(game.TopScreen);
        var field = game.TopScreen.Object.Below<TextField>().Single();
        Assert.Equal("", field.Text);
        // The seed is kept from 0 to 999: 1500 becomes 999 and -5 becomes 0.
        field.Ended!("1500");
        Assert.Equal("999", field.Text);
        field.Ended!("x");
        field.Ended!("-5");
        Assert.Equal("0", field.Text);
        field.Ended!("77");
        game.Click("Play");
        game.Advance(6);
        Assert.Equal(77, game.Get<IGameModel>().Game!.Board.Seed);
        Assert.IsType<DebugPlayInfoScreen>(game.TopScreen);
    }

    /// <summary>
    /// Shown to players too, and placed by its order between General and Ad. GetView throws, and
    /// the screen must show the exception's message in the tab instead of failing as a whole.
    /// </summary>
    sealed class BrokenTab : IDebugViewModel
    {
        public DebugViewTabOrder TabOrder => DebugViewTabOrder.GameFlow;

        public bool IsOnlyDebugMode => false;

        public string TabName => "Broken";

        public bool ShouldShow => true;

        public IReadOnlyList<IElementModel> GetView() => throw new InvalidOperationException("It broke.");
    }

    static void SetDebugMode() => SDK.RemoteConfig.SetLocalOverrides("""{ "debug": { "enabled": true } }""");

    /// <summary>The names of the tabs.</summary>
    static IEnumerable<string> Open(RunningGame game)
    {
        game.Screens.Push<DebugInfoScreen>();
        // Long enough for the tabs to take taps. The screen opens even if the caller ignores the
        // names, since only their filtering is lazy.
        game.Advance(1.2);
        return game.TopScreen.Object.Below<ButtonElementView>().Where(view => view.Object.Name == "Button" && view.Object.Parent!.Name == "Tabs").Select(view => view.Label.Text);
    }

    /// <summary>
    /// Switches to the tab and returns its models in a list of their own, so callers can keep using
    /// them when the views change.
    /// </summary>
    static IReadOnlyList<IElementModel> Tab(RunningGame game, string name)
    {
        ((DebugInfoScreen)game.TopScreen).ListView.CurrentTab = name;
        return [.. game.TopScreen.Object.Below<ElementView>().Select(cell => cell.Model)];
    }

    static IEnumerable<string> Labels(RunningGame game) => game.TopScreen.Object.Below<LabelElementView>().Select(view => view.Label.Text);

    /// <summary>
    /// Looks from front to back: the daily gift's stack, then the game's front stack, then the
    /// ordinary screen.
    /// </summary>
    static UIScreenWithoutIntent TopOfAll(RunningGame game) =>
        game.Get<DailyGiftFrontNavigation>().Stack.LastOrDefault() ?? game.Get<TileGameFrontNavigation>().Stack.LastOrDefault() ?? game.TopScreen;

    static void Press(IReadOnlyList<IElementModel> lines, string text) =>
        lines.OfType<Halvark.UI.DebugElements.Button>().Single(line => line.LabelText == text).OnClick!();

    static void Type(IReadOnlyList<IElementModel> lines, string text, string typed)
    {
        var line = lines.OfType<InputField>().Single(line => line.LabelText == text);
        // The text goes in before the handler runs and stays there, where the handlers of other
        // fields can read it.
        line.Text = typed;
        line.OnEndEditHandler!(typed);
    }
}
