/*
 * Opens the game's screens in each language and collects texts that have no translation or don't
 * fit their place. Show opens a screen anew for each language, Check switches the language on one
 * that stays open, and both pass it to Look, which writes into the shared set of faults. A test
 * goes through all its screens first and asserts only at the end that the set is empty, so one run
 * names every fault it met. The last test stands apart and checks that an open popup changes its
 * language.
 */
using Engine;
using Halvark.LiveOpsClient;
using Halvark.UI;

namespace Tiles.Tests;

public class ScreenTextsTests
{
    /// <summary>
    /// A set, so a fault that is met again on the same screen in the same language is listed once.
    /// The test framework makes a new instance for each case, which therefore starts empty.
    /// </summary>
    readonly HashSet<string> faults = [];

    [Fact]
    public void Every_text_exists_and_has_room_in_every_language()
    {
        using var game = new RunningGame((_, number) => number == 1);
        var screens = game.Screens;
        Check(game);
        var bar = game.Find<NavigationButtons>();
        // The state is forced, so that the label of the daily challenge button can be checked
        // without playing up to it.
        bar.SetState(NavigationButtonsStates.SagaMapDcOn);
        foreach (var term in new[] { "2.02/daily_challenge/locked_button", "daily_challenge/unlocked_button" })
        {
            bar.SetButtonLocalizeKey(NavigationButtonType.DailyChallenge, term);
            Check(game);
        }

        // Seven pieces have the least room. The second of a day is for an advert, then comes a clock.
        ScrapbookGame.AddTo(game, pieces: 7);
        // Completing the current level at the end of each round makes the next round show another
        // state of the same screen: first a plain level, then the advert, then the clock.
        for (var won = 0; won < 3; won++)
        {
            game.Get<INavigationHelper>().ShowDailyChallengesScreen(-1).Forget();
            game.Advance(6);
            Assert.IsType<ScrapbookScreen>(game.TopScreen);
            Check(game);
            game.Get<IDailyChallengeModel>().CurrentScrapbook!.SetCurrentLevelCompleted();
        }

        // Leaves the scrapbook, so that the screens below open over the map.
        game.Get<INavigationHelper>().ShowMap("", -1).Forget();
        game.Advance(4);

        Show(game, () => screens.Push<SettingsScreen, SettingsIntent>(new() { State = SettingsScreenStates.Home }));
        Show(game, () => screens.Push<LanguageScreen>());
        Show(game, () => screens.Push<InviteFriendsScreen>());
        Show(game, () => screens.Push<PPTCScreen, EmptyIntent>(new()));
        Show(game, () => screens.Push<LevelDownloadingScreen>());
        Show(game, () => screens.Push<IncompatibleLevelScreen>());
        Show(game, () => screens.Push<SagaMapCompleteScreen>());
        Show(game, () => screens.Push<DailyGiftScreen, DailyGiftScreenIntent>(new(new())));
        Show(game, () => screens.Push<RewardsScreen, RewardsScreenIntent>(new() { RewardResultData = new() }));
        var categories = game.Get<TileGameCategorySetManager>().Categories!;
        // Each category gets its first theme as completed before the journal opens, so the journal
        // and the category screens are looked at with something collected.
        foreach (var category in categories) category.Complete(category.Themes[0]);
        Show(game, () => screens.Push<JournalScreen, JournalScreenIntent>(new(categories)));
        foreach (var category in categories) Show(game, () => screens.Push<JournalCategoryScreen, JournalCategoryScreenIntent>(new(TileGameCategoryBundle.BuiltIn, category)));
        // These questions share one popup class and differ only in their keys, so each set of four
        // is shown on its own.
        foreach (var (title, message, yes, no) in new[]
        {
            ("privacy_notice/title", "privacy_notice/description", "privacy_notice/ok_button", "privacy_notice/view_button"),
            ("notifications/permission/title", "notifications/permission/question", "notifications/permission/allow", "notifications/permission/refuse"),
            ("PopupRateUsTitle", "PopupRateUsMessage", "PopupRateUsYes", "PopupRateUsNo"),
        })
            Show(game, () => screens.Push<SimplePopup, SimplePopupIntent>(new() { TitleKey = title, MessageKey = message, YesButtonTextKey = yes, NoButtonTextKey = no }));
        foreach (var news in new[] { "daily_challenge/unlock_popup_message", ScrapbookEventConfig.DefaultNewDcDescriptionKey })
            Show(game, () => screens.Push<NewDailyChallengeMessageScreen, NewDailyChallengeMessageIntent>(new(news, "News")));
        Show(game, () => screens.Push<DailyChallengeReminderScreen>());
        // These popups are opened by their own service. The task is not awaited, since Show closes
        // the popup itself.
        foreach (var show in (Func<Task>[])[game.Get<DailyChallengePopups>().ShowDcMoreAdventuresPopup, game.Get<DailyChallengePopups>().ShowDcRequiresInternetPopup])
            Show(game, () => show().Forget());
        // The popup gets its kind from the settings and not from an intent, so they are changed
        // before each push.
        foreach (var type in new[] { "soft", "force" })
        {
            game.Get<AppUpdateRequestSettingsProvider>().UpdateSettings(new() { Type = type });
            Show(game, () => screens.Push<UpdatePopup>());
        }

        // The same screen as above, but with a title of its own, which is one more text to fit.
        Show(game, () => screens.Push<RewardsScreen, RewardsScreenIntent>(new() { RewardResultData = new(), Title = "update/done" }));
        Show(game, () => AddSale(game, screens.Push<TileShopScreen>()));
        Show(game, () => screens.Push<ShopPurchaseWaitScreen>());
        Show(game, () => screens.Push<ShopPurchase, ShopPurchaseScreenIntent>(new() { Rewards = [] }));
        Show(game, () => screens.Push<ShopAdRewardsScreen, ShopPurchaseScreenIntent>(new() { Rewards = [] }));
        foreach (var error in new[] { ShopErrorPopupIntent.ConnectionFailed, ShopErrorPopupIntent.PurchaseFailed })
            Show(game, () => screens.Push<ShopErrorPopup, SimplePopupIntent>(new ShopErrorPopupIntent { ErrorScreenName = error }));
        Assert.Empty(faults);
    }

    /// <summary>
    /// Covers what can open during or after a level. It starts inside level 1, so the pushed
    /// screens lie over a running game.
    /// </summary>
    [Fact]
    public void The_texts_around_a_level_have_room_in_every_language()
    {
        using var game = new RunningGame((_, number) => number == 1);
        game.OpenLevel();
        var screens = game.Screens;
        Check(game);
        Show(game, () => screens.Push<SettingsScreen, SettingsIntent>(new() { State = SettingsScreenStates.Game }));
        Show(game, () => screens.Push<MainTutorialScreen>());
        // The hint is set on the screen that the push returns, after it has opened, so it is in
        // place before Look reads the labels.
        foreach (var kind in PowerUpKinds.All)
            Show(game, () => screens.Push<PowerUpUnlockScreen, PowerUpUnlockScreenIntent>(new() { PowerUpType = kind.Id }).SetHintTerm(kind.TutorialHint));
        // The keys are built from the type: "goals" gives goals_tutorial_popup_title, _text and
        // _accept.
        foreach (var type in new[] { "match4", "goals", "teleporting_tiles" })
            Show(game, () => screens.Push<LevelTypePopup, SimplePopupIntent>(new LevelTypePopupIntent
            {
                TitleKey = $"{type}_tutorial_popup_title",
                MessageKey = $"{type}_tutorial_popup_text",
                YesButtonTextKey = $"{type}_tutorial_popup_accept",
                Tiles = [],
            }));
        // Looked at once before the loop unlocks anything, then again after each booster, since
        // every unlock changes what the popup offers.
        Show(game, () => screens.Push<PopupSelectBooster>());
        foreach (var booster in BoosterConstants.Boosters)
        {
            game.Get<BoostersUnlockerProvider>().Get(booster)!.TryToUnlockBasedOnLevel(8);
            Show(game, () => screens.Push<PopupSelectBooster>());
        }

        foreach (var booster in BoosterConstants.Boosters) Show(game, () => screens.Push<PopupBoosterShop, PurchaseBoosterIntent>(new() { BoosterType = booster }));
        Show(game, () => screens.Push<CoinsForWinsScreen, CoinsForWinsScreenIntent>(new() { Reward = new() { Quantity = 10 }, Multiplier = 2 }));
        // Goes through the enum itself, so a new result is covered here without a change to the
        // test.
        foreach (var result in Enum.GetValues<GameCompletionResult>())
        {
            Show(game, () => screens.Push<ResultScreen, ResultIntent>(new()
            {
                CompletionResult = result,
                SagaProgressData = new(24, IsRandomMode: false, IsRepeatedLevel: false),
                RewardProgressData = new(1, 3),
            }));
            Show(game, () => screens.Push<DailyChallengeResultScreen, DailyChallengeResultIntent>(new() { CompletionResult = result }));
        }

        Assert.Empty(faults);
    }

    /// <summary>
    /// The kinds come from the tests of the events, so a kind added there is checked here too.
    /// </summary>
    [Theory]
    [MemberData(nameof(TimedEventTests.Kinds), MemberType = typeof(TimedEventTests))]
    public void The_texts_of_an_event_have_room_in_every_language(string id)
    {
        using var game = TimedEventTests.Start(LiveOpsEventKinds.Find(id)!);
        // Closes the screen that the start of an event leaves open, so that the intro and the
        // progress are shown over the map.
        game.Click("Close");
        game.Advance(1);
        // Exactly one facade must belong to the kind; none or two would throw here.
        var played = game.Get<LiveOpsEventFacade[]>().Single(facade => facade.EventType == id);
        Show(game, played.ShowIntro);
        Show(game, played.ShowProgressionScreen);
        game.OpenLevel();
        game.Advance(4);
        (played as GoldenTileFacade)?.Cheats.CollectGoldenTiles(12);
        // Golden tiles are collected beforehand only for that kind of event; for others the cast
        // gives null and the call is skipped. The callbacks do nothing because Show closes the
        // screen itself.
        Show(game, () => played.ShowConfirmationScreen(GameCompletionResult.LossRevivable, new(id) { AdPlacementForRevive = "", OnPopupClose = () => { }, OnReviveFinish = () => { } }));
        foreach (var result in new[] { GameCompletionResult.LossRevivable, GameCompletionResult.Loss })
            Show(game, () => game.Screens.Push<ResultScreen, ResultIntent>(new() { CompletionResult = result, SagaProgressData = new(15, IsRandomMode: false, IsRepeatedLevel: false) }));
        Assert.Empty(faults);
    }

    [Fact]
    public void An_open_popup_follows_the_language()
    {
        using var game = new RunningGame();
        // The title is a key and is translated, the message is a plain text. After the change to
        // German the title must differ and "12" must stay.
        var popup = game.Screens.Push<SimplePopup, SimplePopupIntent>(new() { TitleKey = "settings/title", Message = "12" });
        game.Get<Language>().Code = "de";
        Assert.Equal(("Einstellungen", "12"), (popup.Title!.Text, popup.Text!.Text));
    }

    /// <summary>
    /// Puts a sale into a shop that has just opened, as the labels of a sale need room as well.
    /// Show opens a new shop for each language, so this runs once for each of them.
    /// </summary>
    static void AddSale(RunningGame game, TileShopScreen shop)
    {
        var product = game.Host.App.Scenes.Current!.Container.Instantiate(ShopBundle.BundleTemplate, shop.Object);
        product.SetBundleValue(LiveOpsToTileShopProductConverter.ToShopProduct(new()
        {
            SaleType = SaleType.MoreValue,
            Sale = new() { Percents = 200 },
            ItemProduct = new() { DisplayNameKey = "shop/mix_s" },
        }), "$1.99", "", 0);
    }

    /// <summary>Opens a screen in each language: some write their texts only then.</summary>
    void Show(RunningGame game, Action push)
    {
        // The language is set before the push, so texts written only at opening are in it. The
        // push must put exactly one screen on top, for one Pop follows; the wait after it lets
        // that screen go before the next opens.
        foreach (var language in game.Get<LanguageSelector>().Languages)
        {
            game.Get<Language>().Code = language;
            push();
            game.Advance(0.6);
            Look(game);
            game.Screens.Pop().Forget();
            game.Advance(0.6);
        }
    }

    /// <summary>
    /// For screens that can't simply be pushed and popped. The short wait lets the labels take the
    /// new language and settle before they are measured.
    /// </summary>
    void Check(RunningGame game)
    {
        foreach (var language in game.Get<LanguageSelector>().Languages)
        {
            game.Get<Language>().Code = language;
            game.Advance(0.05);
            Look(game);
        }
    }

    /// <summary>
    /// Adds the faults of the top screen to the set and asserts nothing, so the tour goes on after
    /// a fault.
    /// </summary>
    void Look(RunningGame game)
    {
        var (screen, language) = (game.TopScreen, game.Get<Language>());
        // A label without a term has nothing to translate and is skipped; a term for which
        // Translate gives null is missing.
        var missing = screen.Object.Below<LocalisedLabel>().Select(label => label.Term).Where(term => term != "" && language.Translate(term) == null);
        // A badge is wider than the box of its number.
        var tooLong = TextCheck.FindTooLong(screen.Object).Where(text => !text.All(char.IsDigit));
        // A fault names screen, language and term or text, such as "SettingsScreen, de:
        // settings/title". The queries are lazy and run here, while the same screen and language
        // are still set.
        faults.UnionWith(missing.Concat(tooLong).Select(text => $"{screen.GetType().Name}, {language.Code}: {text}"));
    }
}
