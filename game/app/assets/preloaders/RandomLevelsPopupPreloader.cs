/*
 * Has the map-complete screen loaded ahead for the map scene once the player has passed all
 * levels, and released for any other scene.
 */
namespace Tiles;

public sealed class RandomLevelsPopupPreloader(IAddressablesManager addressablesManager, TileGameChapterLevelManagerHelper chapterLevelManagerHelper)
    : BaseAddressablePreloader(addressablesManager)
{
    public override IReadOnlyList<string> Addresses => [AddressablesKeys.SagaMapCompleteScreen];

    public override bool ShouldPreload(string sceneName) => sceneName == TileGameScenes.MetaScene && chapterLevelManagerHelper.AllLevelsPassed;

    public override bool ShouldUnload(string sceneName) => sceneName != TileGameScenes.MetaScene;
}
