using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>Shows the map once the application has started.</summary>
public sealed class MetaSceneInitializer(
    TileGameApplication application,
    AppEvents appEvents,
    SceneActivationContextContainer sceneActivationContextContainer,
    INavigation navigation,
    ISceneLoader sceneLoader) : BaseSceneInitializer(navigation, sceneLoader)
{
    public override void Initialize()
    {
        base.Initialize();
        Start().Forget();
    }

    public override void ShowNextScreen(SceneActivationContext activationContext) => ShowMap().Forget();

    async Task Start()
    {
        await application.AppStartedTask;
        await Wait.NextFrame();
        ShowNextScreen(sceneActivationContextContainer.SceneActivationContext ?? new());
    }

    async Task ShowMap()
    {
        Navigation.Push<HomeScreen>();
        await Wait.NextFrame();
        appEvents.TryInvokeFirstScreenRendered();
        appEvents.InvokeHomeScreenShown();
    }
}
