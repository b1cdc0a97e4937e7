/*
 * Turns the offer's label text into one of two badges. One text can match only one of them, and
 * any other label, null included, hides the whole object.
 */
using Engine;
using Halvark.LiveOpsClient;

namespace Tiles;

/// <summary>The badge of an offer that stands out.</summary>
public sealed class TileLabelOfferContainerComponent : BaseOfferContainerComponent
{
    public SceneObject? BestValueLabel { get; init; }

    public SceneObject? MostPopularLabel { get; init; }

    protected override void PopulateInternal(ShopItem value, ILiveOpsProcessDelegate liveOpsProcessDelegate)
    {
        var (isBestValue, isMostPopular) = (value.Label == "best_value", value.Label == "most_popular");
        Object.Active = isBestValue || isMostPopular;
        // Either badge may be left unset, and is skipped then.
        if (BestValueLabel != null) BestValueLabel.Active = isBestValue;
        if (MostPopularLabel != null) MostPopularLabel.Active = isMostPopular;
    }
}
