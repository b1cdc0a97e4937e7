/*
 * Picks the goals schema out of a picture's config for the base class; null when the picture has
 * none.
 */
namespace Tiles;

public sealed class GoalsSchemaConfigProviderFromPicture(string flowType, IDailyChallengeModel dailyChallengeModel)
    : BaseSchemaConfigProviderFromPicture<GoalsSchemaConfig>(flowType, dailyChallengeModel)
{
    protected override GoalsSchemaConfig? GetSchema(ScrapbookEventLevelConfig pictureConfig) => pictureConfig.GoalsSchemaConfig;
}
