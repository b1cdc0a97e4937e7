namespace Tiles;

/// <param name="ScrapbookId">-1: the current one.</param>
public sealed record ScrapbookScreenIntent(int ScrapbookId = -1);
