using Halvark;
using Halvark.Logging;

namespace Desktop;

/// <summary>Stands in for Adjust: the log shows what it would hear.</summary>
sealed class LoggedAdjust : IAdjust
{
    readonly ILogger logger = LoggerFactory.Default.GetLogger("Adjust");

    public void AddGlobalParameter(string name, string value) => logger.Info?.Log($"Global parameter {name}: {value}");

    public void Initialise(AdjustSettings settings) => logger.Info?.Log("Initialise");

    public Task<string> GetDeviceId() => Task.FromResult("");

    public void SetPushToken(string token) => logger.Info?.Log("Push token set");

    public void TrackEvent(AdjustEvent e) => logger.Info?.Log($"Event {JSON.Serialize(e)}");

    public void TrackAdRevenue(string source, string network, string unit, string placement, double revenue, string currency) =>
        logger.Info?.Log($"Ad revenue {source} {network} {unit} {placement} {revenue} {currency}");
}
