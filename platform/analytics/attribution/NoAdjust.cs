/*
 * Takes every call and does nothing, so PartnerServices can begin with it and callers need no null
 * check.
 */
namespace Halvark;

/// <summary>For systems without the service.</summary>
sealed class NoAdjust : IAdjust
{
    public void AddGlobalParameter(string name, string value) { }

    public void Initialise(AdjustSettings settings) { }

    /// <summary>
    /// This task never completes: code after an await on it does not run.
    /// </summary>
    public Task<string> GetDeviceId() => new TaskCompletionSource<string>().Task;

    public void SetPushToken(string token) { }

    public void TrackEvent(AdjustEvent e) { }

    public void TrackAdRevenue(string source, string network, string unit, string placement, double revenue, string currency) { }
}
