/*
 * Has the rewards screen loaded ahead whenever the map scene is coming, and released for any other
 * scene.
 */
namespace Tiles;

public sealed class ScreenRewardsPreloader(IAddressablesManager addressablesManager) : BaseAddressablePreloader(addressablesManager)
{
    public override IReadOnlyList<string> Addresses => [AddressablesKeys.ScreenRewards];

    public override bool ShouldPreload(string sceneName) => sceneName == TileGameScenes.MetaScene;

    public override bool ShouldUnload(string sceneName) => sceneName != TileGameScenes.MetaScene;
}
