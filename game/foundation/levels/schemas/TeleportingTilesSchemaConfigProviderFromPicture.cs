/*
 * Supplies the teleporting tiles schema config by picking it from the picture's config for the
 * base class; it may be null.
 */
namespace Tiles;

public sealed class TeleportingTilesSchemaConfigProviderFromPicture(string flowType, IDailyChallengeModel? dailyChallengeModel = null)
    : BaseSchemaConfigProviderFromPicture<TeleportingTilesSchemaConfig>(flowType, dailyChallengeModel)
{
    protected override TeleportingTilesSchemaConfig? GetSchema(ScrapbookEventLevelConfig pictureConfig) => pictureConfig.TeleportingTilesSchemaConfig;
}
