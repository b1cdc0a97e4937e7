using Engine;
using Halvark.UI;

namespace Tiles.Tests;

public class ScreenTextsTests
{
    [Fact]
    public void Every_text_exists_and_has_room_in_every_language()
    {
        using var game = new RunningGame((_, number) => number == 1);
        var missing = new HashSet<string>();
        var tooLong = new List<string>();
        var screens = game.Screens;
        var bar = game.Find<NavigationButtons>();
        bar.SetState(NavigationButtonsStates.SagaMapDcOn);
        foreach (var term in new[] { "2.02/daily_challenge/locked_button", "daily_challenge/unlocked_button" })
        {
            bar.SetButtonLocalizeKey(NavigationButtonType.DailyChallenge, term);
            Check();
        }

        // Seven pieces have the least room. The second of a day is for an advert, then comes a clock.
        ScrapbookGame.AddTo(game, pieces: 7);
        for (var won = 0; won < 3; won++)
        {
            game.Get<INavigationHelper>().ShowDailyChallengesScreen(-1).Forget();
            game.Advance(6);
            Assert.IsType<ScrapbookScreen>(game.TopScreen);
            Check();
            game.Get<IDailyChallengeModel>().CurrentScrapbook!.SetCurrentLevelCompleted();
        }

        game.Get<INavigationHelper>().ShowMap("", -1).Forget();
        game.Advance(4);

        Show(() => screens.Push<SettingsScreen, SettingsIntent>(new() { State = SettingsScreenStates.Home }));
        Show(() => screens.Push<LanguageScreen>());
        Show(() => screens.Push<InviteFriendsScreen>());
        Show(() => screens.Push<LevelDownloadingScreen>());
        Show(() => screens.Push<IncompatibleLevelScreen>());
        Show(() => screens.Push<RewardsScreen, RewardsScreenIntent>(new() { RewardResultData = new() }));
        var categories = game.Get<TileGameCategorySetManager>().Categories!;
        foreach (var category in categories) category.Complete(category.Themes[0]);
        Show(() => screens.Push<JournalScreen, JournalScreenIntent>(new(categories)));
        foreach (var category in categories) Show(() => screens.Push<JournalCategoryScreen, JournalCategoryScreenIntent>(new(TileGameCategoryBundle.BuiltIn, category)));
        Show(() => screens.Push<SimplePopup, SimplePopupIntent>(new()
        {
            TitleKey = "privacy_notice/title",
            MessageKey = "privacy_notice/description",
            YesButtonTextKey = "privacy_notice/ok_button",
            NoButtonTextKey = "privacy_notice/view_button",
        }));
        foreach (var news in new[] { "daily_challenge/unlock_popup_message", ScrapbookEventConfig.DefaultNewDcDescriptionKey })
            Show(() => screens.Push<NewDailyChallengeMessageScreen, NewDailyChallengeMessageIntent>(new(news, "News")));
        foreach (var show in (Func<Task>[])[game.Get<DailyChallengePopups>().ShowDcMoreAdventuresPopup, game.Get<DailyChallengePopups>().ShowDcRequiresInternetPopup])
            Show(() => { show().Forget(); return game.TopScreen; });
        foreach (var type in new[] { "soft", "force" })
        {
            game.Get<AppUpdateRequestSettingsProvider>().UpdateSettings(new() { Type = type });
            Show(() => screens.Push<UpdatePopup>());
        }

        Show(() => screens.Push<RewardsScreen, RewardsScreenIntent>(new() { RewardResultData = new(), Title = "update/done" }));
        Show(() => screens.Push<TileShopScreen>());
        Show(() => screens.Push<ShopPurchaseWaitScreen>());
        Show(() => screens.Push<ShopPurchase, ShopPurchaseScreenIntent>(new() { Rewards = [] }));
        Show(() => screens.Push<ShopAdRewardsScreen, ShopPurchaseScreenIntent>(new() { Rewards = [] }));
        foreach (var error in new[] { ShopErrorPopupIntent.ConnectionFailed, ShopErrorPopupIntent.PurchaseFailed })
            Show(() => screens.Push<ShopErrorPopup, SimplePopupIntent>(new ShopErrorPopupIntent { ErrorScreenName = error }));
        game.OpenLevel();
        screens = game.Screens;
        Check();
        Show(() => screens.Push<SettingsScreen, SettingsIntent>(new() { State = SettingsScreenStates.Game }));
        Show(() => screens.Push<CoinsForWinsScreen, CoinsForWinsScreenIntent>(new() { Reward = new() { Quantity = 10 }, Multiplier = 2 }));
        foreach (var result in Enum.GetValues<GameCompletionResult>())
        {
            Show(() => screens.Push<ResultScreen, ResultIntent>(new()
            {
                CompletionResult = result,
                SagaProgressData = new(24, IsRandomMode: false, IsRepeatedLevel: false),
                RewardProgressData = new(1, 3),
            }));
            Show(() => screens.Push<DailyChallengeResultScreen, DailyChallengeResultIntent>(new() { CompletionResult = result }));
        }

        Assert.Empty(missing);
        Assert.Empty(tooLong);

        void Show(Func<UIScreenWithoutIntent> push)
        {
            push();
            game.Advance(0.6);
            Check();
            screens.Pop().Forget();
            game.Advance(0.6);
        }

        void Check()
        {
            var terms = game.TopScreen.Object.Below<LocalisedLabel>().Select(label => label.Term);
            missing.UnionWith(terms.Where(term => term != "" && game.Get<Language>().Translate(term) == null));
            foreach (var language in game.Get<LanguageSelector>().Languages)
            {
                game.Get<Language>().Code = language;
                game.Advance(0.05);
                foreach (var label in game.TopScreen.Object.Below<Label>().Where(label => !HasRoom(label)))
                    tooLong.Add($"{game.TopScreen.GetType().Name}, {language}: {label.Text}");
            }

            game.Get<Language>().Code = "en";
        }
    }

    [Fact]
    public void An_open_popup_follows_the_language()
    {
        using var game = new RunningGame();
        var popup = game.Screens.Push<SimplePopup, SimplePopupIntent>(new() { TitleKey = "settings/title", Message = "12" });
        game.Get<Language>().Code = "de";
        Assert.Equal(("Einstellungen", "12"), (popup.Title!.Text, popup.Text!.Text));
    }

    static bool HasRoom(Label label)
    {
        var room = label.Object.Box.Rect.Size;
        if (!label.Wraps) return label.Min.X <= room.X + 0.5f;
        var size = label.Size;
        label.Size = label.MinSize ?? size;
        var height = label.Preferred.Y;
        label.Size = size;
        return height <= room.Y + 0.5f;
    }
}
