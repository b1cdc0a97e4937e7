using Engine;

namespace Tiles;

/// <summary>Knows how a scrapbook wants the buttons to look that lead to it.</summary>
public sealed class DailyChallengeButtonsProvider(
    IDailyChallengeModel dailyChallengeModel, IDailyChallengeAssetProvider assetProvider, NavigationContainer navigationContainer, IDateTimeProvider clock)
{
    Scrapbook? ActiveScrapbook => dailyChallengeModel.CurrentScrapbook ?? dailyChallengeModel.GetClosestScrapbook(clock.CurrentDateTime);

    /// <summary>The player is with the scrapbook already, or is being called to it.</summary>
    bool ShouldShowScrapbookButton => navigationContainer.SceneNavigation.IsAnyScreenOpen(
        typeof(ScrapbookScreen), typeof(NewDailyChallengeMessageScreen), typeof(DailyChallengeReminderScreen));

    /// <summary>Null for the usual look.</summary>
    public ITemplate<Component>? GetDailyChallengeButtonFromBundle()
    {
        if (ActiveScrapbook is not { } scrapbook || clock.CurrentDateTime < scrapbook.StartTime || scrapbook.TimeRemaining == TimeSpan.Zero) return null;
        var asset = assetProvider.GetDailyChallengeAsset(scrapbook.AssetBundleId);
        return ShouldShowScrapbookButton ? asset?.DcScrapbookButton : asset?.DcButton;
    }
}
