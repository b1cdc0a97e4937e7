/*
 * Gives one view of three providers and passes each read on to the provider's current object. Read
 * the settings again after an update instead of keeping them, since a refresh may replace the
 * objects.
 */
namespace Tiles;

/// <summary>The settings of the economy together. They change only when <see cref="UpdateConfigs"/> is called.</summary>
public sealed class EconomyConfig(
    IConfigProvider<CoinsConfig> coins, IConfigProvider<PricesConfig> prices, IConfigProvider<ShopConfig> shop) : ICompositeConfig
{
    public const string OutOfBalanceFlowShop = "shop";

    public event Action? ConfigsUpdated;

    public CoinsConfig CoinsConfig => coins.Config;

    public PricesConfig PricesConfig => prices.Config;

    public ShopConfig ShopConfig => shop.Config;

    public bool OpenShopOnOutOfCoins =>
        CoinsConfig.Enable && ShopConfig is { Enabled: true, OutOfBalanceFlow: OutOfBalanceFlowShop };

    public void UpdateConfigs()
    {
        coins.UpdateConfig();
        prices.UpdateConfig();
        shop.UpdateConfig();
        // Raised last, so that handlers find all three settings refreshed.
        ConfigsUpdated?.Invoke();
    }
}
