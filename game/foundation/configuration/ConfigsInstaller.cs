/*
 * Registers one provider for each remote key, and the composites that read from these providers.
 * Each provider is also bound as IInitializable, through which it first reads its key, and as
 * IDisposable, through which it drops its subscription.
 */
using Engine;

namespace Tiles;

/// <summary>The settings of the economy and of live-ops events.</summary>
public sealed class ConfigsInstaller : IInstaller
{
    public void Install(Container container)
    {
        // Without automatic updates, the three economy providers do not follow remote changes by
        // themselves; EconomyConfig.UpdateConfigs refreshes them together.
        BindValidatableConfig<CoinsConfig>(TileGameConfigConstants.KeyCoins, allowAutomaticUpdates: false);
        BindValidatableConfig<PricesConfig>(TileGameConfigConstants.KeyPrices, allowAutomaticUpdates: false);
        BindConfig<ShopConfig>(TileGameConfigConstants.KeyShop, allowAutomaticUpdates: false);
        container.Single<EconomyConfig>();

        BindValidatableConfig<LiveOpsEventsConfig>(TileGameConfigConstants.KeyLiveOpsEvents, allowAutomaticUpdates: true);
        container.Single<LiveOpsCompositeConfig>();

        // The arguments given to With are the key and the update flag that the provider's
        // constructor takes.
        void BindConfig<T>(string id, bool allowAutomaticUpdates) where T : class, new() =>
            container.Single<ConfigProviderFromRemoteConfig<T>>()
                .As<IConfigProvider<T>, IInitializable, IDisposable>()
                .With(id, allowAutomaticUpdates);

        void BindValidatableConfig<T>(string id, bool allowAutomaticUpdates) where T : class, IValidatableConfig, new() =>
            container.Single<ValidatableConfigProviderFromRemoteConfig<T>>()
                .As<IConfigProvider<T>, IInitializable, IDisposable>()
                .With(id, allowAutomaticUpdates);
    }
}
