/*
 * Visits the map at chosen times and checks which daily challenge screen comes up by itself. Most
 * steps go through LookAtMap, which lets time pass, shows the map, notes the top screen and closes
 * it, so that each call is one finished visit. The result of a visit depends on the visits before
 * it, and their order matters.
 */
using Engine;

namespace Tiles.Tests;

public class DailyChallengePopupsTests
{
    [Fact]
    public void The_daily_challenge_opens_at_its_level()
    {
        using var game = new RunningGame((_, level) => level == 9);
        // Without a stored unlocking time the challenge is still closed, and its button with it.
        App.Current.Preferences.Delete("daily_challenge_unlocking_time");
        TileGameConfig.DailyChallengeConfig = new() { Enabled = true, EnableEverydayReminderPopup = true, EnableNewScrapbookStartedPopup = true };
        Assert.Equal((typeof(HomeScreen), false), (LookAtMap(game), IsButtonOpen()));

        game.WinAllBefore(10);
        // The tuple is built from left to right: the visit to the map comes first, and the button
        // is looked at afterwards.
        Assert.Equal((typeof(NewDailyChallengeMessageScreen), true), (LookAtMap(game), IsButtonOpen()));
        Assert.Equal(typeof(HomeScreen), LookAtMap(game));

        bool IsButtonOpen() => game.Find<NavigationButtons>().Buttons[NavigationButtonType.DailyChallenge].Interactable;
    }

    [Fact]
    public void There_is_one_piece_of_news_a_day()
    {
        using var game = ScrapbookGame.Start(pieces: 2);
        // Set after the start, because that puts in a configuration of its own without these
        // switches.
        TileGameConfig.DailyChallengeConfig = new() { Enabled = true, EnableEverydayReminderPopup = true, EnableNewScrapbookStartedPopup = true };

        // It is noon.
        Assert.Equal(typeof(NewDailyChallengeMessageScreen), LookAtMap(game));
        // It is 23:00 of the same day, whose news has been shown.
        Assert.Equal(typeof(HomeScreen), LookAtMap(game, hoursLater: 11));
        // At 01:00 a new day has begun and may bring its reminder.
        Assert.Equal(typeof(DailyChallengeReminderScreen), LookAtMap(game, hoursLater: 2));
        Assert.Equal(typeof(HomeScreen), LookAtMap(game));

        // Ten minutes before midnight nobody is called any more.
        Assert.Equal(typeof(HomeScreen), LookAtMap(game, hoursLater: 46.8));
        Assert.Equal(typeof(DailyChallengeReminderScreen), LookAtMap(game, hoursLater: 23.8));

        // All that can be played today is played.
        game.Frame(12 * 3600);
        for (var piece = 0; piece < 2; piece++) game.Get<IDailyChallengeModel>().CurrentScrapbook!.SetCurrentLevelCompleted();
        Assert.Equal(typeof(HomeScreen), LookAtMap(game));
    }

    [Theory]
    [InlineData("Play")]
    [InlineData("Today")]
    public void A_reminder_leads_to_the_scrapbook(string tapped)
    {
        using var game = ScrapbookGame.Start();
        // With the news of a new scrapbook left out, the first visit brings the reminder.
        TileGameConfig.DailyChallengeConfig = new() { Enabled = true, EnableEverydayReminderPopup = true };
        game.Get<INavigationHelper>().ShowMap("", -1).Forget();
        game.Advance(6);
        game.Click(tapped);
        game.Advance(4);
        Assert.IsType<ScrapbookScreen>(game.TopScreen);
        Assert.False(game.Get<Blocks>().NavigationButtonBlocks.AllNavigationButtonsBlock.IsBlocked);
    }

    /// <summary>The screen that comes up, and is closed.</summary>
    static Type LookAtMap(RunningGame game, double hoursLater = 0)
    {
        game.Frame(hoursLater * 3600);
        game.Get<INavigationHelper>().ShowMap("", -1).Forget();
        game.Advance(6);
        // Noted before it is closed, since closing changes the top screen. The home screen is the
        // map itself and stays open.
        var shown = game.TopScreen;
        if (shown is not HomeScreen) shown.Close();
        game.Advance(1);
        return shown.GetType();
    }
}
