using Engine;
using Halvark.Ads;

namespace Desktop;

/// <summary>Stands in for the mediation: none of its networks has an advert.</summary>
sealed class MaxWithoutFill : IMax
{
    const int NoFill = 204;

    IMaxListener? listener;

    public bool IsTablet => false;

    public void SetUserId(string id) { }

    public void SetVerboseLogging(bool on) { }

    public void SetMuted(bool on) { }

    public Task InitializeSdk(IReadOnlyList<string>? adUnitIds, IMaxListener listener)
    {
        this.listener = listener;
        return Task.CompletedTask;
    }

    public void SetExtraParameter(string key, string value) { }

    public void SetExtraParameter(AdFormat? format, string adUnitId, string key, string value) { }

    public void SetLocalExtraParameter(AdFormat? format, string adUnitId, string key, object? value) { }

    public void Load(AdFormat format, string adUnitId) => App.Current.Post(() => listener?.OnLoadFailed(format, adUnitId, NoFill));

    public bool IsReady(AdFormat format, string adUnitId) => false;

    public void Show(AdFormat format, string adUnitId) => App.Current.Post(() => listener?.OnDisplayFailed(format, adUnitId, NoFill));

    public void CreateBanner(string adUnitId, BannerPosition position) { }

    public void ShowBanner(string adUnitId) { }

    public void HideBanner(string adUnitId) { }

    public void DestroyBanner(string adUnitId) { }

    public void ShowMediationDebugger() => Log.Info("There is no mediation on a desktop.");
}
