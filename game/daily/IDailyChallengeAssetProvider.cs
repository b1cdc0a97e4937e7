namespace Tiles;

public interface IDailyChallengeAssetProvider
{
    /// <summary>Null while the bundle is not here. Nothing is downloaded.</summary>
    DailyChallengeAsset? GetDailyChallengeAsset(string? bundleId);
}
