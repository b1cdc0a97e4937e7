using System.Globalization;
using Engine;

namespace Halvark.LiveOpsClient;

/// <summary>An amount, written as in the player's language, in the first label on this object or below it.</summary>
public sealed class RewardsItemComponent : Component
{
    public void Populate(long reward)
    {
        if (Object.Below<Label>(inactive: true).FirstOrDefault() is { } label)
            label.Text = reward.ToString("N0", CultureInfo.GetCultureInfo(App.Current.Language.Code));
    }
}
