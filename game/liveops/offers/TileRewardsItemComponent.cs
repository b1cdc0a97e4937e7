using System.Globalization;
using Engine;

namespace Tiles;

/// <summary>How much of one kind of item an offer holds.</summary>
public sealed class TileRewardsItemComponent : Component
{
    /// <summary>As the catalogue names the item.</summary>
    public required string RewardType { get; init; }

    public void Populate(long amount)
    {
        if (Object.Below<Label>(inactive: true).FirstOrDefault() is { } label)
            label.Text = amount.ToString("N0", CultureInfo.GetCultureInfo(App.Current.Language.Code));
    }
}
