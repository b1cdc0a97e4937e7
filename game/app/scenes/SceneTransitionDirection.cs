/*
 * Names the change of scene, from which MetaSceneInitializer chooses its first screen.
 */
namespace Tiles;

public enum SceneTransitionDirection
{
    None = 0,
    StartupToMeta = 1,
    MetaToGame = 2,
    GameToMeta = 3,
    GameToDailyChallenge = 4,
}
