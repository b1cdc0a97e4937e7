namespace Halvark.Ads;

/// <summary>What the game asks of Amazon Publisher Services: bids that are there before the mediation asks its networks.</summary>
public interface IAmazonAds
{
    void Initialize(string appKey);

    /// <summary>Logs, and adverts that are not paid for.</summary>
    void EnableTesting();

    Task<AmazonBid> RequestInterstitial(string slotId);

    Task<AmazonBid> RequestBanner(string slotId, int width, int height);
}
