/*
 * Builds a tab that shows an interstitial on demand and switches the mediation logs, writing
 * straight to the ad manager.
 */
using Engine;
using Halvark.Ads;
using Halvark.UI.DebugElements;

namespace Tiles;

/// <summary>Shows adverts on demand.</summary>
public sealed class DebugViewAdModel(DebugHelper debugHelper, TileGameAdManager adManager, IGameServer gameServer) : IDebugViewModel
{
    public DebugViewTabOrder TabOrder => DebugViewTabOrder.Ad;

    public bool IsOnlyDebugMode => false;

    public string TabName => "Ad";

    public bool ShouldShow => true;

    /// <summary>
    /// The debugger button needs the debug mode of the server. Array.Empty gives the conditional a
    /// type, which two bare collection expressions would not have.
    /// </summary>
    public IReadOnlyList<IElementModel> GetView() =>
    [
        .. gameServer.DebugMode ? [Lines.Button("Show Max Mediation Debugger", debugHelper.ShowMaxMediationDebugger)] : Array.Empty<IElementModel>(),
        Lines.Switch("Ad Mediation Logs", adManager.DebugLogsEnabled, isOn => adManager.DebugLogsEnabled = isOn),
        Lines.Button("Show Interstitial", () => adManager.ShowInterstitialAsync(Placements.AlwaysShow).Forget()),
    ];
}
