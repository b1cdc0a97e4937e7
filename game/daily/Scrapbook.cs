namespace Tiles;

/// <summary>A book of pictures that daily challenges fill.</summary>
public sealed class Scrapbook(ScrapbookEventConfig config)
{
    public ScrapbookEventConfig Config => config;
}
