using Engine;
using Halvark;

namespace Tiles;

/// <summary>The icons of the scrapbook that is played, followed by the built-in ones.</summary>
public sealed class TileIconAssetProviderAssetBundles : ITileIconProvider, ITileIconCountProvider, IInitializable, IDisposable
{
    /// <summary>So many built-in icons make room for those of a scrapbook.</summary>
    const int OffsetIndex = 11;

    readonly TileIconsContainer iconsContainer;
    readonly IDailyChallengeModel dailyChallengeModel;
    readonly GameEvents gameEvents;
    TileIconsAsset? tileIconsAsset;

    public TileIconAssetProviderAssetBundles(TileIconsContainer iconsContainer, GameEvents gameEvents, IDailyChallengeModel dailyChallengeModel)
    {
        this.iconsContainer = iconsContainer;
        this.gameEvents = gameEvents;
        this.dailyChallengeModel = dailyChallengeModel;
        Refresh();
    }

    public IReadOnlyList<Sprite> Icons { get; private set; } = [];
    public int IconsCount => Icons.Count;

    public void Initialize() => gameEvents.GameModelInitialized += Refresh;

    public void Dispose() => gameEvents.GameModelInitialized -= Refresh;

    public Sprite? GetIcon(Tile tile) => GetIcon(tile.TileIcon);

    /// <summary>Ids beyond the last icon begin again at the first.</summary>
    public Sprite? GetIcon(int tileIcon) => tileIcon < 0 || IconsCount == 0 ? null : Icons[tileIcon % IconsCount];

    void Refresh()
    {
        var key = dailyChallengeModel.PlayedScrapbook?.Config?.TileIconsAssetBundleKey;
        if (!string.IsNullOrWhiteSpace(key) && SDK.AssetBundles.LoadCachedAssetBundle(key) is { } bundle)
            tileIconsAsset = bundle.Find<TileIconsAsset>(TileIconsAsset.NameForAssetInBundle);

        var own = tileIconsAsset?.IconTextures ?? [];
        Icons = [.. own, .. iconsContainer.Icons.Skip(own.Count > 0 ? OffsetIndex : 0)];
    }
}
