/*
 * Looks up the config of the current picture in the played scrapbook, from which GetSchema of the
 * subclass picks its part.
 */
namespace Tiles;

/// <summary>Takes the settings from the scrapbook's picture that is being filled.</summary>
public abstract class BaseSchemaConfigProviderFromPicture<T>(string flowType, IDailyChallengeModel dailyChallengeModel)
    : ISchemaConfigProvider<T> where T : class
{
    public string FlowType => flowType;

    /// <summary>
    /// Null when no scrapbook is played, the index lies outside the pictures, the picture has no
    /// config or the subclass finds nothing in it.
    /// </summary>
    public T? GetSchemaConfig() =>
        dailyChallengeModel.PlayedScrapbook is { } scrapbook && scrapbook.Pictures.ElementAtOrDefault(scrapbook.CurrentPictureIndex)?.Config is { } picture
            ? GetSchema(picture)
            : null;

    protected abstract T? GetSchema(ScrapbookEventLevelConfig pictureConfig);
}
