namespace Tiles;

/// <summary>The daily challenge as the rest of the game sees it.</summary>
public interface IDailyChallengeModel
{
    /// <summary>Null while none is running.</summary>
    Scrapbook? CurrentScrapbook { get; }

    /// <summary>The one that the player looks at, current or past.</summary>
    Scrapbook? DisplayedScrapbook { get; }
}
