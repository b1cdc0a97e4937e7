/*
 * Answers for a single screen type, with the popup theme of the current scrapbook. Other types, a
 * missing scrapbook or asset, and a theme of another template type give null.
 */
using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>Lets a scrapbook be announced in its own look.</summary>
public sealed class UiScreenPrefabProviderFromDailyChallengeAssetBundles(IDailyChallengeModel dailyChallengeModel, IDailyChallengeAssetProvider assetProvider)
    : IUIScreenPrefabProvider
{
    public ITemplate<TScreen>? GetPrefabFor<TScreen>() where TScreen : UIScreenWithoutIntent =>
        typeof(TScreen) == typeof(NewDailyChallengeMessageScreen)
            ? assetProvider.GetDailyChallengeAsset(dailyChallengeModel.CurrentScrapbook?.AssetBundleId)?.DcPopupTheme as ITemplate<TScreen>
            : null;
}
