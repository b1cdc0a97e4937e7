using Halvark;

namespace Desktop;

/// <summary>Puts the test store where a phone has its own.</summary>
sealed class StorePlugin : IDesktopPlugin
{
    public void Register(Plugins plugins) => DefaultStorePurchasing.Current.Store = new Store();
}
