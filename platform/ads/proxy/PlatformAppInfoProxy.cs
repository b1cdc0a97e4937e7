/*
 * Answers questions about the app, the session and the player by reading the SDK at each call. It
 * stores nothing, so two reads in a row may differ.
 */
namespace Halvark.Ads;

sealed class PlatformAppInfoProxy : IAppInfoProxy
{
    public bool FirstStartup => SDK.Stats.FirstStartup;

    public string? AppId => SDK.GameServer.Config?.AppId;

    public string GameServerExternalId => SDK.GameServer.ExternalId;

    public float TotalPauseTime => SDK.LifecycleHelper.TotalPauseTime;

    public bool DebugMode => SDK.GameServer.DebugMode;

    /// <summary>
    /// Also false while there is no Config, since null does not equal Production.
    /// </summary>
    public bool ProductionServerEnvironment => SDK.GameServer.Config?.Environment == ServerEnvironment.Production;

    public int SessionCount => SDK.Stats.SessionCount;

    public DateTime InstallDate => SDK.Stats.InstallDate;

    public DateTime SessionStartTime => SDK.Analytics.SessionHelper.SessionStartTime;

    public float SessionLength => SDK.Stats.SessionLength(includeBackgroundTime: false);

    public float LifetimeSessionLength(bool includeBackgroundTime) => SDK.Stats.LifetimeSessionLength(includeBackgroundTime);
}
