/*
 * Offers one button for each booster type and keeps the choice for BoosterSelection, which reads
 * SelectedBoosterIds once closing has begun. On load it writes the title, explains one booster and
 * connects the buttons: Selected leads to Explain, PlusButtonClicked to Buy. Buy opens the general
 * shop or a PopupBoosterShop over this popup and, after the latter, updates the button. Play
 * stores the chosen types before it closes; the close button leaves them null.
 */
using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>Lets the player take boosters into the level that is about to be dealt.</summary>
public sealed class PopupSelectBooster : UIScreen<EmptyIntent>
{
    public static readonly Template<PopupSelectBooster> Template = new(popup =>
    {
        popup.buttons = [.. BoosterConstants.Boosters.Select(type => new BoosterButtonView(type))];
        var play = Pieces.PlayButton(new(560, 166), "Play", popup.OnPlayButtonClicked);
        popup.playButtonHardModeVisuals = play.Get<ButtonVisuals>()!;
        var tree = PopupFrame.Build(popup, new(960, 944), PopupFrame.Title("2.02/home/play_level_n", popup.title = Texts.Title()), popup.OnCloseButtonClicked,
            new("Texts")
            {
                Box = { Anchors = Anchors.Top, Size = new(828, 116), Position = new(0, -98) },
                Components = [new Column()],
                Children =
                [
                    new("Heading") { Box = { Size = new(800, 64) }, Components = [Texts.Heading(50), popup.heading = new()] },
                    new("Description") { Box = { Size = new(828, 50) }, Components = [Texts.Sentence(36), popup.description = new()] },
                ],
            },
            new("Boosters")
            {
                Box = { Anchors = Anchors.Top, Size = new(800, 388), Position = new(0, -254) },
                Components = [new Row { Gap = new(36, 0) }],
                Children = [.. popup.buttons.Select(button => button.Object)],
            },
            play.At(Anchors.Bottom, 0, 92));
        tree.Get<PopupFrame>()!.Backdrop.LeavesTopClear = true;
        return tree;
    });

    [Service] readonly IGameModel gameModel = null!;
    [Service] readonly IDailyChallengeModel dailyChallengeModel = null!;
    [Service] readonly BoostersAnalytics analytics = null!;
    [Service] readonly HardLevelVisualsHelper hardLevelVisualsHelper = null!;
    [Service] readonly ITileShopDelegate shopDelegate = null!;
    [Service] readonly TileShopAnalyticsHelper shopAnalyticsHelper = null!;
    Label title = null!;
    LocalisedLabel heading = null!;
    LocalisedLabel description = null!;
    ButtonVisuals playButtonHardModeVisuals = null!;
    BoosterButtonView[] buttons = [];
    /// <summary>
    /// Held while a PopupBoosterShop is open, so that further taps on a plus do not push a second
    /// one.
    /// </summary>
    bool isBuying;

    /// <summary>In the order in which they are applied; null until the player goes on with them.</summary>
    public string[]? SelectedBoosterIds { get; private set; }

    protected override void OnScreenLoaded()
    {
        base.OnScreenLoaded();
        WriteTitle(title.Object.Get<LocalisedLabel>()!);
        Object.Get<PopupFrame>()!.UseRibbonOf(gameModel.Game?.LevelType);
        // Tuples compare from the left and true ranks above false, so stock counts before level: a
        // booster open since level 8 with 2 left beats one open since level 12 with none. If no
        // booster is open, MaxBy returns null and Explain shows the text for that case.
        Explain(buttons.Where(button => button.OpenSinceLevel != null).MaxBy(button => (button.Booster.Count > 0, button.OpenSinceLevel)));
        playButtonHardModeVisuals.SetHardLevelVisuals(hardLevelVisualsHelper.GetIsHardLevelVisuals(gameModel));
        analytics.LogBoosterSelectPopupShow();
        foreach (var button in buttons)
        {
            button.PlusButtonClicked += booster => Buy(booster).Forget();
            // Giving a booster back raises no Selected, so the last explanation stays.
            button.Selected += Explain;
        }
    }

    /// <summary>
    /// Tells what a booster does: at first the one that opened last of those at hand, then the one that was chosen last.
    /// Whoever has none is not asked to choose.
    /// </summary>
    void Explain(BoosterButtonView? button)
    {
        // Switched in both directions, because an earlier call with null may have hidden it.
        description.Object.Active = button != null;
        if (button == null)
        {
            heading.Term = "boosters/soon";
            return;
        }

        // Asks about all the buttons, not just the one explained: a single open booster in stock
        // is enough to invite a choice.
        var isAnyAtHand = buttons.Any(other => other.OpenSinceLevel != null && other.Booster.Count > 0);
        var (name, text) = ($"Items/{button.Booster.Type}", $"boosters/{button.Booster.Type}/description");
        // With stock the heading asks the player to choose, and the description gets name and text
        // as parameters. Without it the heading is the booster's name and the description its
        // plain text.
        heading.Term = isAnyAtHand ? "boosters/choose" : name;
        description.Set("Name", App.Current.Language.Translate(name) ?? "");
        description.Set("Text", App.Current.Language.Translate(text) ?? "");
        description.Term = isAnyAtHand ? "boosters/explained" : text;
    }

    /// <summary>The level, or the scrapbook that it belongs to.</summary>
    void WriteTitle(LocalisedLabel text)
    {
        LevelTitle.Write(text, gameModel);
        // For a daily challenge the scrapbook's caption key, which may be null, is passed along
        // with the term just written by LevelTitle.
        if (gameModel.TypeHelper?.GameType == GameType.DailyChallenge)
            text.Term = TileGameLocalization.GetRelevantKey(dailyChallengeModel.PlayedScrapbook?.CaptionLocalizationKey, text.Term);
    }

    void OnPlayButtonClicked()
    {
        analytics.LogBoosterSelectPopupInteraction(BoostersAnalytics.InteractionType.Play, null);
        // With nothing chosen this is an empty array, not null, so the two ways out can be told
        // apart. Lower priority numbers come first: types with priorities 3 and 1 are stored as 1,
        // 3.
        SelectedBoosterIds =
            [.. buttons.Where(button => button.IsSelected).Select(button => button.Booster.Type).OrderBy(BoosterPriorityProvider.GetPriorityForBoosterType)];
        Close();
    }

    void OnCloseButtonClicked()
    {
        analytics.LogBoosterSelectPopupInteraction(BoostersAnalytics.InteractionType.Close, null);
        Close();
    }

    async Task Buy(IBooster booster)
    {
        if (isBuying) return;
        analytics.LogBoosterSelectPopupInteraction(BoostersAnalytics.InteractionType.SelectWithoutBalance, booster.Type);
        // A booster not sold for coins leads to the general shop. The visit is logged only if the
        // shop opened, and the selection is not touched, since nothing here waits for the outcome.
        if (!booster.CanBeBoughtForCoins)
        {
            if (shopDelegate.TryOpenShop()) shopAnalyticsHelper.LogScreenInteraction(booster.ItemId);
            return;
        }

        isBuying = true;
        try
        {
            // Waits until the shop popup begins to close, whether or not something was bought.
            await Navigation.Push<PopupBoosterShop, PurchaseBoosterIntent>(new() { BoosterType = booster.Type }).ClosingBegan;
        }
        finally
        {
            isBuying = false;
        }

        // The player is back on this popup, which is logged as another showing.
        analytics.LogBoosterSelectPopupShow();
        // A booster just bought is chosen at once, which also explains it through Selected. If the
        // player bought nothing, the count is still 0 and the button stays unchosen.
        Array.Find(buttons, button => button.Booster == booster)?.UpdateSelected(booster.Count > 0);
    }
}
