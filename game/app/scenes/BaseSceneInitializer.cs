using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>Opens a scene's first screen, and clears its screens before the scene is replaced.</summary>
public abstract class BaseSceneInitializer(INavigation navigation, ISceneLoader sceneLoader) : IInitializable, IDisposable, ISceneInitializer
{
    protected INavigation Navigation => navigation;

    public virtual void Initialize() => sceneLoader.SceneChanging += OnSceneChanging;

    public virtual void Dispose() => sceneLoader.SceneChanging -= OnSceneChanging;

    public abstract void ShowNextScreen(SceneActivationContext activationContext);

    void OnSceneChanging()
    {
        navigation.PopToRoot(animated: false);
        navigation.Pop(animated: false).Forget();
    }
}
