namespace Halvark.Ads;

/// <summary>Times are in seconds, dates in UTC.</summary>
public interface IAppInfoProxy
{
    bool FirstStartup { get; }

    string? AppId { get; }

    string GameServerExternalId { get; }

    float TotalPauseTime { get; }

    /// <summary>The player tests the game.</summary>
    bool DebugMode { get; }

    bool ProductionServerEnvironment { get; }

    int SessionCount { get; }

    DateTime InstallDate { get; }

    DateTime SessionStartTime { get; }

    /// <summary>Without time in the background.</summary>
    float SessionLength { get; }

    float LifetimeSessionLength(bool includeBackgroundTime);
}
