using Halvark.ProgressionEvents;

namespace Tiles;

/// <summary>A scrapbook as the server sends it. Its levels are pictures.</summary>
public sealed class ScrapbookEvent : ProgressionEvent<ScrapbookEventConfig, ScrapbookEventLevelConfig>
{
    /// <summary>For tools: nothing is read or saved.</summary>
    public void SetDataAndState(ProgressionEventModel<ScrapbookEventConfig, ScrapbookEventLevelConfig> model)
    {
        (Data, State) = (model, new());
        State.Update(model);
    }
}
