/*
 * Teaches the application's data type registry how to build the game's own named types, so that a
 * tree in a bundle whose type has a registered name becomes an asset, an event view or a part of
 * an offer. ProjectContextInstaller calls Register while it binds the project's services. Each
 * entry pairs a name with a reader that gets the record of the tree. Event views go through the
 * local AddView, which takes the look out of the record and builds the view from it.
 */
using Engine;

namespace Tiles;

/// <summary>What bundles may hold besides what the engine and the live-ops client know.</summary>
static class BundleTypes
{
    public static void Register(DataTypes types)
    {
        types.Add(TileIconsAsset.NameForAssetInBundle, r => new TileIconsAsset { IconTextures = r.List("icons", r.Sprite) });
        types.Add(ThemeAsset.AssetName, ThemeAsset.Read);
        types.Add(TileGameCategoryBundle.NameForAssetInBundle, TileGameCategoryBundle.Read);
        types.Add(DailyChallengeAsset.NameForAssetInBundle, DailyChallengeAsset.Read);
        types.Add(nameof(NewDailyChallengeMessageScreen), NewDailyChallengeMessageScreen.Read);

        // What a theme gives an event. Each is a tree of its own: {"type": "LiveOpsEventProgressBar", "look": "look"}.
        types.Add(nameof(LiveOpsEventLook), LiveOpsEventLook.Read);
        AddView(nameof(LiveOpsEventIntroOverlayScreen), look => LiveOpsEventIntroOverlayScreen.Build(new() { Theme = look }));
        AddView(nameof(LiveOpsEventProgressionScreen), look => LiveOpsEventProgressionScreen.Build(new() { Theme = look }));
        AddView(nameof(LiveOpsEventConfirmationScreen), look => LiveOpsEventConfirmationScreen.Build(new() { Theme = look }));
        AddView(nameof(LiveOpsEventProgressBar), look => LiveOpsEventProgressBar.Build(new() { Theme = look }));
        AddView(nameof(LiveOpsEventResultScreenWonContent), look => LiveOpsEventResultScreenWonContent.Build(new() { Theme = look }));
        AddView(nameof(LiveOpsEventResultScreenLoseContent), look => LiveOpsEventResultScreenLoseContent.Build(new() { Theme = look }));
        // The name is a literal because the class that builds the view is called differently. The
        // golden tiles bundle config lists the same string, so the two must change together.
        AddView("LiveOpsEventGameScreenCounter", look => GoldenTileGameScreenCounter.Build(new() { Theme = look }));
        AddView(nameof(TileGoldenFXController), look => TileGoldenFXController.Build(new() { Theme = look }));

        // Parts of offers, which name what they show as the catalogue does.
        types.Add("TileLabelOfferContainer", r => new TileLabelOfferContainerComponent
        {
            BestValueLabel = r.Part<SceneObject>("bestValueLabel"),
            MostPopularLabel = r.Part<SceneObject>("mostPopularLabel"),
        });
        // This reader and the two after it ignore the record: the type name alone decides what is
        // built.
        types.Add("TilePriceCutOfferContainer", _ => new TilePriceCutOfferContainerComponent());
        types.Add("TileRewardOfferContainer", _ => new TileRewardOfferContainerComponent());
        types.Add("TilePreviousRewardContainer", _ => new TilePreviousRewardContainerComponent());
        types.Add("TileRewardsItem", r => new TileRewardsItemComponent { RewardType = r.Text("rewardType") });
        // All three parts are required, unlike the two labels of TileLabelOfferContainer, which
        // stay null when the record lacks them. A missing part throws while the bundle is read,
        // not later when the separator is shown.
        types.Add("SalePopupSeparator", r => new SalePopupSeparator
        {
            CoinContainer = r.Part<SceneObject>("coinContainer") ?? throw new InvalidDataException("A separator has no coins."),
            RewardContainer = r.Part<Grid>("rewardContainer") ?? throw new InvalidDataException("A separator has no rewards."),
            LineSeparator = r.Part<SceneObject>("lineSeparator") ?? throw new InvalidDataException("A separator has no line."),
        });

        void AddView(string name, Func<LiveOpsEventLook, SceneObject> build) => types.Add(name, r =>
        {
            // A view cannot be built without its theme, so a record with no look throws and names
            // the view at fault.
            var view = build(r.Record<LiveOpsEventLook>("look") ?? throw new InvalidDataException($"{name} has no look."));
            // The object takes the registered name, whatever Build called it, so the golden tile
            // counter ends up as LiveOpsEventGameScreenCounter.
            view.Name = name;
            return view;
        });
    }
}
