/*
 * Answers null for every bundle id, so pictures get no sprite.
 */
namespace Tiles;

/// <summary>For scrapbooks without pictures.</summary>
public sealed class MockDailyChallengeAssetProvider : IDailyChallengeAssetProvider
{
    public DailyChallengeAsset? GetDailyChallengeAsset(string? bundleId) => null;
}
