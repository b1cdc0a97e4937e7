/*
 * Brings the mediation's reports to MAXAdProvider, which passes them on as events and ends the
 * running show when an advert is hidden or fails to display.
 */
namespace Halvark.Ads;

public interface IMaxListener
{
    void OnLoaded(AdFormat format, AdInfo ad);

    void OnLoadFailed(AdFormat format, string adUnitId, int errorCode);

    void OnDisplayFailed(AdFormat format, string adUnitId, int errorCode);

    /// <summary>The impression counts.</summary>
    void OnRevenuePaid(AdFormat format, AdInfo ad);

    void OnClicked(AdFormat format, AdInfo ad);

    void OnHidden(AdFormat format, AdInfo ad);

    void OnRewardReceived();

    void OnBannerLoaded(AdInfo ad);

    void OnBannerClicked(AdInfo ad);
}
