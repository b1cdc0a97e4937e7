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

        // Parts of offers, which name what they show as the catalogue does.
        types.Add("TileLabelOfferContainer", r => new TileLabelOfferContainerComponent
        {
            BestValueLabel = r.Part<SceneObject>("bestValueLabel"),
            MostPopularLabel = r.Part<SceneObject>("mostPopularLabel"),
        });
        types.Add("TilePriceCutOfferContainer", _ => new TilePriceCutOfferContainerComponent());
        types.Add("TileRewardOfferContainer", _ => new TileRewardOfferContainerComponent());
        types.Add("TilePreviousRewardContainer", _ => new TilePreviousRewardContainerComponent());
        types.Add("TileRewardsItem", r => new TileRewardsItemComponent { RewardType = r.Text("rewardType") });
    }
}
