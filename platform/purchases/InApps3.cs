namespace Halvark;

/// <summary>Without a store there is nothing to buy.</summary>
public class InApps3 : BaseInApps
{
    public override void Init() => Logger.Log("[KVQSDK][IAP] Init");

    public override Task<bool> RestorePurchases() => Task.FromResult(false);
}
