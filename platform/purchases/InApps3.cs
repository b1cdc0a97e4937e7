using Halvark.Logging;

namespace Halvark;

/// <summary>Without a store there is nothing to buy.</summary>
public class InApps3 : BaseInApps
{
    public override void Init() => LoggerFactory.Default.GetLogger(LoggingConstants.SdkTag, "IAP").Info?.Log("Init");

    public override Task<bool> RestorePurchases() => Task.FromResult(false);
}
