namespace Halvark.Ads;

/// <summary>What the game asks of the mediation AppLovin MAX. It answers to the listener, on the main thread.</summary>
public interface IMax
{
    bool IsTablet { get; }

    void SetUserId(string id);

    void SetVerboseLogging(bool on);

    void SetMuted(bool on);

    /// <summary>Ends when adverts can be loaded.</summary>
    /// <param name="adUnitIds">Null: all that the account has.</param>
    Task InitializeSdk(IReadOnlyList<string>? adUnitIds, IMaxListener listener);

    void SetExtraParameter(string key, string value);

    /// <param name="format">Null: of a banner, as in all that follows.</param>
    void SetExtraParameter(AdFormat? format, string adUnitId, string key, string value);

    void SetLocalExtraParameter(AdFormat? format, string adUnitId, string key, object? value);

    void Load(AdFormat format, string adUnitId);

    bool IsReady(AdFormat format, string adUnitId);

    void Show(AdFormat format, string adUnitId);

    void CreateBanner(string adUnitId, BannerPosition position);

    void ShowBanner(string adUnitId);

    void HideBanner(string adUnitId);

    void DestroyBanner(string adUnitId);

    void ShowMediationDebugger();
}
