namespace Tiles;

/// <summary>A book of pictures that daily challenges fill.</summary>
public sealed class Scrapbook(ScrapbookEventConfig config)
{
    public int Id { get; init; }

    public ScrapbookEventConfig Config => config;

    public IReadOnlyList<ScrapbookEventLevelConfig> Pictures { get; init; } = [];

    /// <summary>The picture that is being filled; behind the last one when all are.</summary>
    public int CurrentPictureIndex { get; init; }
}
