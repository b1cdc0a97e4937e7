/*
 * Picks the teleporting tiles schema out of a picture's config for the base class; null when the
 * picture has none.
 */
namespace Tiles;

public sealed class TeleportingTilesSchemaConfigProviderFromPicture(string flowType, IDailyChallengeModel dailyChallengeModel)
    : BaseSchemaConfigProviderFromPicture<TeleportingTilesSchemaConfig>(flowType, dailyChallengeModel)
{
    protected override TeleportingTilesSchemaConfig? GetSchema(ScrapbookEventLevelConfig pictureConfig) => pictureConfig.TeleportingTilesSchemaConfig;
}
