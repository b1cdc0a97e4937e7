using Halvark.Logging;

namespace Halvark;

/// <summary>Hears of all revenue. For now it goes to the log.</summary>
public sealed class RevenueTracker
{
    readonly ILogger logger = LoggerFactory.Default.GetLogger(LoggingConstants.SdkTag, "Revenue");

    public void TrackAdRevenue(AdRevenueData data) => logger.Info?.Log(JSON.Serialize(data));

    public void TrackIapRevenue(IapRevenueData data)
    {
        if (!data.Sandbox) logger.Info?.Log(JSON.Serialize(data));
    }
}
