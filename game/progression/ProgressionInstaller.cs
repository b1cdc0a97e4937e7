using Engine;

namespace Tiles;

/// <summary>The looks of the places, and what the map owes the player, for all scenes.</summary>
public sealed class ProgressionInstaller : IInstaller
{
    public void Install(Container container)
    {
        container.Instance(BuiltInThemes.All);
        container.Single<AssetBundlesThemeAssetsProvider>().As<IThemeAssetsProvider>();
        container.Single<RewardsModel>();
        container.Single<RewardProcessor>();
        container.Single<Rewards>().As<Rewards, IInitializable>();
        container.Single<ManualRewards>().Eager();
    }
}
