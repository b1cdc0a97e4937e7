/*
 * Has the main tutorial screen and its pointer loaded ahead for a game scene whose game names a
 * tutorial source.
 */
namespace Tiles;

public sealed class TutorialPreloader(IAddressablesManager addressablesManager, SceneActivationContextContainer context)
    : BaseAddressablePreloader(addressablesManager)
{
    public override IReadOnlyList<string> Addresses => [AddressablesKeys.TutorialScreenMain, AddressablesKeys.TutorialPointer];

    /// <summary>
    /// A missing context, missing scene data and a null or empty source all fail the pattern and
    /// give false.
    /// </summary>
    public override bool ShouldPreload(string sceneName) =>
        sceneName == TileGameScenes.GameScene
        && context.SceneActivationContext?.GameSceneActivationContextData?.GameModelData.TutorialSource is { Length: > 0 };

    public override bool ShouldUnload(string sceneName) => sceneName != TileGameScenes.GameScene;
}
