namespace Tiles;

/// <summary>A book of pictures that daily challenges fill.</summary>
public sealed class Scrapbook(ScrapbookEventConfig config)
{
    public int Id { get; init; }

    public ScrapbookEventConfig Config => config;
}
