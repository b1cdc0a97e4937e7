using Engine;

namespace Tiles;

/// <summary>The scrapbooks as they are leafed through: the past ones, then the current one or the promise of more.</summary>
/// <param name="Count">Of all pages.</param>
/// <param name="Selected">The page that is displayed.</param>
/// <param name="Previous">The id of the scrapbook before it; null: none.</param>
/// <param name="Next">The id of the scrapbook behind it; -1: the page of more adventures; null: none.</param>
sealed record ScrapbookPages(int Count, int Selected, int? Previous, int? Next)
{
    public const int MoreAdventures = -1;

    public static ScrapbookPages Of(IDailyChallengeModel model)
    {
        var hasMore = model.UpdateCurrentScrapbook() != DailyChallengeStatus.HasCurrentScrapbook;
        var ids = model.GetPastAndCurrentScrapbookIds();
        var count = ids.Count + (hasMore ? 1 : 0);
        if (model.DisplayedScrapbook is not { Id: var id } || ids.Count == 0) return new(count, count - 1, ids.Count > 0 ? ids[^1] : null, null);

        var index = ids.ToList().IndexOf(id);
        if (index < 0)
        {
            Log.Error($"Unknown displayed scrapbook with id {id}, can't switch to different scrapbooks");
            return new(count, count - 1, null, null);
        }

        return new(count, index, index > 0 ? ids[index - 1] : null, index + 1 < ids.Count ? ids[index + 1] : hasMore ? MoreAdventures : null);
    }
}
