namespace Halvark;

/// <summary>Purchases for real money.</summary>
public abstract class BaseInApps
{
    public virtual bool IsAvailable => false;

    public abstract void Init();

    /// <summary>True when earlier purchases were found.</summary>
    public abstract Task<bool> RestorePurchases();
}
