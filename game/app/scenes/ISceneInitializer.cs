/*
 * Lets a scene choose what to show first from the context it was opened with.
 */
namespace Tiles;

public interface ISceneInitializer
{
    void ShowNextScreen(SceneActivationContext activationContext);
}
