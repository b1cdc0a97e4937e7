/*
 * Has the power-up tutorial screen and its pointer loaded ahead for a game scene whose game calls
 * for such a tutorial, and released for any other scene.
 */
namespace Tiles;

public sealed class PowerupTutorialPreloader(IAddressablesManager addressablesManager, SceneActivationContextContainer context)
    : BaseAddressablePreloader(addressablesManager)
{
    public override IReadOnlyList<string> Addresses => [AddressablesKeys.TutorialScreenPowerup, AddressablesKeys.TutorialPointer];

    /// <summary>
    /// With no activation context or scene data, PowerUpTutorials is asked with null.
    /// </summary>
    public override bool ShouldPreload(string sceneName) =>
        sceneName == TileGameScenes.GameScene
        && PowerUpTutorials.ShouldShowPowerUpTutorial(context.SceneActivationContext?.GameSceneActivationContextData?.GameModelData);

    public override bool ShouldUnload(string sceneName) => sceneName != TileGameScenes.GameScene;
}
