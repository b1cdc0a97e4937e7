namespace Halvark;

public enum PurchaseProcessingResult
{
    Complete = 0,

    /// <summary>The store delivers the purchase again at later starts, until it is confirmed.</summary>
    Pending = 1,
}
