using Engine;

namespace Tiles;

/// <summary>Shows the scrapbook's own picture behind the board; a built-in one when its bundle is not here.</summary>
public sealed class GameBackgroundSpriteProviderDailyChallenge(
    IDailyChallengeModel dailyChallengeModel, IDailyChallengeAssetProvider assetProvider, ThemeAssetsContainer themeAssetsContainer) : IGameBackgroundSpriteProvider
{
    public Sprite? GetGameBackgroundSprite(int levelNumber) =>
        assetProvider.GetDailyChallengeAsset(dailyChallengeModel.PlayedScrapbook?.AssetBundleId)?.GameBackgroundSprite
        ?? themeAssetsContainer.FallbackThemeAssets[0].GameBackgroundSprite;

    public Sprite? GetGameThumbnailSprite(int levelNumber) => GetGameBackgroundSprite(levelNumber);
}
