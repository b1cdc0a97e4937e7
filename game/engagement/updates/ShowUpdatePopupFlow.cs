namespace Tiles;

/// <summary>Asks for an update that the server wants, on the map or after a deal.</summary>
public sealed class ShowUpdatePopupFlow(AppUpdatesFlow appUpdatesFlow, NavigationContainer navigationContainer) : IOverlayFlow
{
    bool wasSoftUpdatePopupShown;

    public int Order => 0;

    bool ShouldShowUpdatePopup => !appUpdatesFlow.DidUpdate && (appUpdatesFlow.IsForceUpdate || (appUpdatesFlow.IsSoftUpdate && !wasSoftUpdatePopupShown));

    public async Task DisplayFlow()
    {
        if (!ShouldShowUpdatePopup || navigationContainer.SceneNavigation is not { } navigation) return;
        await navigation.Push<UpdatePopup>().CloseTask;
        wasSoftUpdatePopupShown = true;
    }
}
