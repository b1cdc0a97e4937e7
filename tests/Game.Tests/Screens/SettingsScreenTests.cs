/*
 * Drives the settings and the screens reached from them with clicks and keys, as a player would,
 * each test in a RunningGame of its own. The settings open over the map or over a level, and the
 * tests check which screen is on top afterwards, whether the game is paused, and what reached the
 * sound, the language, the clipboard or the opened links. Click by name and Press let 0.6 seconds
 * pass, enough for a screen to open or close, while Click on an object lets none pass.
 */
using Engine;
using Halvark.UI;

namespace Tiles.Tests;

public class SettingsScreenTests
{
    [Fact]
    public void Switches_keep_their_places()
    {
        using var game = new RunningGame();
        game.Click("Settings");
        // The list is copied first, so that the clicks can't disturb the search through the
        // screen. One click on each turns all of them off.
        foreach (var toggle in game.TopScreen.Object.Below<HalvarkToggle>().ToArray()) game.Click(toggle.Object);

        // A second start reads what the first has stored; the sound manager must agree with the
        // switches.
        using var again = game.Restart();
        again.Click("Settings");
        Assert.All(again.TopScreen.Object.Below<HalvarkToggle>(), toggle => Assert.False(toggle.IsOn));
        Assert.Equal((false, false), (again.Get<TileGameSoundManager>().SoundEnabled, again.Get<TileGameSoundManager>().MusicEnabled));
    }

    [Fact]
    public void A_game_stands_still_behind_the_settings_and_is_left_once()
    {
        using var game = new RunningGame();
        game.OpenLevel();
        // Inside a level the back key opens the settings and pauses the game; the same key closes
        // them and lets it go on.
        game.Press(Key.Escape);
        Assert.IsType<SettingsScreen>(game.TopScreen);
        Assert.True(game.Get<GamePause>().IsPaused);

        game.Press(Key.Escape);
        Assert.IsType<GameScreen>(game.TopScreen);
        Assert.False(game.Get<GamePause>().IsPaused);

        game.Click("Settings");
        // Kept because the press below must hit a switch of this screen while it is being left.
        var settings = game.TopScreen.Object;
        game.Click(settings.Below<HalvarkButton>().Single(button => button.Object.Name == "settings/leave").Object);
        // Pressed by position, because a click on the object throws when something lies over it.
        // The sound must stay on: a screen that is being left takes no more taps.
        game.Host.Press(game.Host.MiddleOf(settings.Below<HalvarkToggle>().First().Object));
        game.Host.Release();
        Assert.True(game.Get<TileGameSoundManager>().SoundEnabled);

        game.Advance(4);
        Assert.IsType<HomeScreen>(game.TopScreen);
        Assert.False(game.Get<GamePause>().IsPaused);

        game.Click("Settings");
        // The same switch works once the settings are open again, so the tap before was stopped by
        // the leaving and not by the switch.
        game.Click(game.TopScreen.Object.Below<HalvarkToggle>().First().Object);
        Assert.False(game.Get<TileGameSoundManager>().SoundEnabled);
    }

    [Fact]
    public void A_tap_while_a_popup_closes_reaches_no_tile()
    {
        using var game = new RunningGame();
        game.OpenLevel();
        var tile = game.FindAll<TileViewClassic>().First(view => view.Tile is { IsSelectable: true }).Object;
        game.Click("Settings");
        game.Screens.Pop().Forget();
        // One short frame, so that the popup has begun to close but is still there.
        game.Frame(0.01);
        // Click throws when the target is covered, and the message names what covers it.
        Assert.Contains("Blocker", Assert.Throws<TestFailure>(() => game.Click(tile)).Message);

        game.Advance(1);
        game.Click(tile);
        // Exactly one tile in the hand: the tap that was stopped has not been made up for later.
        Assert.Single(game.Get<GameModel>().Game!.Hand.Tiles);
    }

    [Fact]
    public void A_way_out_that_leads_through_an_ad_shows_it()
    {
        using var game = new RunningGame();
        game.OpenLevel();
        // The ad config must arrive before the settings open. It names the replay and a way out of
        // random play, and this level is not a random one.
        Halvark.SDK.RemoteConfig.NewValuesFetched(
            Newtonsoft.Json.Linq.JObject.Parse("""{ "ad_remote_config": { "placements": { "settings_to_replay": {}, "random_settings_to_saga": {} } } }"""));
        game.Click("Settings");
        // Both buttons carry the ad mark, but only on the replay is its first child active.
        Assert.Equal([("settings/replay", true), ("settings/leave", false)], game.TopScreen.Object.Below<HalvarkButton>()
            .Where(button => button.Object.Below<AdVisuals>().Any())
            .Select(button => (button.Object.Name, button.Object.Below<AdVisuals>().Single().Object.Children[0].Active)));
    }

    [Fact]
    public void Ten_taps_on_the_version_open_the_screen_for_testers()
    {
        using var game = new RunningGame();
        game.Click("Settings");
        // Nine taps must change nothing; the tenth opens the screen. Escape then leads to the map
        // and not back to the settings.
        for (var taps = 0; taps < 9; taps++) game.Click("Version");
        Assert.IsType<SettingsScreen>(game.TopScreen);
        game.Click("Version");
        Assert.IsType<DebugInfoScreen>(game.TopScreen);
        game.Press(Key.Escape);
        Assert.IsType<HomeScreen>(game.TopScreen);
    }

    [Fact]
    public void An_invitation_leads_to_the_game_on_each_way()
    {
        using var game = new RunningGame();
        game.Click("Settings");
        game.Click("settings/invite");
        foreach (var way in new[] { "message", "whatsapp", "email" }) game.Click($"invite/{way}");
        // The links come in the order of the clicks, and the scheme tells which program each one
        // is for.
        Assert.Equal(["sms", "whatsapp", "mailto"], game.OpenedLinks.Select(link => new Uri(link).Scheme));
        // The message ends with a line break, escaped as %0A, and then the link, escaped as well
        // so that it survives inside another link.
        Assert.All(game.OpenedLinks, link => Assert.EndsWith($"%0A{Uri.EscapeDataString(InviteFriendsScreen.BaseLink)}", link));

        game.Click("invite/copy");
        Assert.Equal(InviteFriendsScreen.BaseLink, App.Current.Clipboard);
        Assert.Contains(game.TopScreen.Object.Below<Label>(), label => label.Text == "Copied!");
    }

    [Fact]
    public void Without_a_program_for_messages_the_link_can_be_copied()
    {
        // With this switch off the host refuses links, so the way by email has to offer a popup
        // instead.
        using var game = new RunningGame { TakesLinks = false };
        game.Click("Settings");
        game.Click("settings/invite");
        game.Click("invite/email");
        Assert.IsType<SimplePopup>(game.TopScreen);
        // Yes copies the link and closes only the popup; the invitation stays open.
        game.Click("Yes");
        Assert.Equal(InviteFriendsScreen.BaseLink, App.Current.Clipboard);
        Assert.IsType<InviteFriendsScreen>(game.TopScreen);
    }

    [Fact]
    public void The_back_key_reaches_only_the_uppermost_screen()
    {
        using var game = new RunningGame();
        game.Click("Settings");
        // The popup goes to the front navigation and TopScreen reads the other one, so its closing
        // is seen by its task. The settings beneath must not take the same key press.
        var popup = game.Get<TileGameFrontNavigation>().Push<SimplePopup, SimplePopupIntent>(new());
        game.Press(Key.Escape);
        Assert.True(popup.CloseTask.IsCompleted);
        Assert.IsType<SettingsScreen>(game.TopScreen);

        game.Press(Key.Escape);
        Assert.IsType<HomeScreen>(game.TopScreen);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Blocked_settings_open_neither_by_their_button_nor_by_the_back_key(bool all)
    {
        using var game = new RunningGame();
        game.OpenLevel();
        var blocks = game.Get<Blocks>().NavigationButtonBlocks;
        // Either the block for all buttons or the one for the settings alone must be enough to
        // stop both ways in.
        var block = all ? blocks.AllNavigationButtonsBlock : blocks.GetNavigationButtonBlock(NavigationButtonType.Settings)!;
        block.Block("test");
        game.Click("Settings");
        game.Press(Key.Escape);
        Assert.IsType<GameScreen>(game.TopScreen);

        // A block is lifted under the name it was set with; after that the button works again.
        block.Unblock("test");
        game.Click("Settings");
        Assert.IsType<SettingsScreen>(game.TopScreen);
    }

    [Fact]
    public void A_language_counts_once_it_is_confirmed()
    {
        using var game = new RunningGame();
        var language = game.Get<Language>();
        game.Click("Settings");
        game.Click("Language");
        game.Click(Find("fr").Object);
        // Choosing a language only marks it. Close drops the choice, and button/ok alone puts it
        // into force.
        Assert.Equal("en", language.Code);

        game.Click("Close");
        Assert.Equal("en", language.Code);

        game.Click("Language");
        game.Click(Find("fr").Object);
        game.Click("button/ok");
        Assert.Equal("fr", language.Code);
        // The settings beneath must already show their title in French, without being opened
        // again.
        Assert.Contains(game.TopScreen.Object.Below<Label>(), label => label.Text == language.Translate("settings/title", "fr"));

        // Searches the screen that is on top at the time of the call, so it also finds the buttons
        // of the language screen opened the second time.
        LanguageButton Find(string code) => game.TopScreen.Object.Below<LanguageButton>().Single(button => button.Language == code);
    }
}
