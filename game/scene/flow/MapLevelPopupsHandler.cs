/*
 * Answers a level that cannot be played with a screen. A missing level leads to the
 * congratulations when all levels are passed and to the download screen otherwise; an invalid one
 * leads to the incompatible level screen. HandleErrors starts this without waiting, while the Show
 * methods return tasks that end when their screen has closed.
 */
using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>Tells why a level cannot be played.</summary>
public sealed class MapLevelPopupsHandler(INavigation navigation, TileGameChapterLevelManagerHelper chapterLevelManagerHelper)
{
    /// <summary>All levels are won, and the player wants random ones.</summary>
    public event Action? RandomFlowActivated;

    public void HandleErrors(MapLevelProviderError error)
    {
        switch (error)
        {
            case MapLevelProviderError.LevelDoesntExist:
                ShowNoNewLevelsPopup().Forget();
                // Runs after the popup was chosen, so AllLevelsPassed was read as it stood before
                // this update.
                chapterLevelManagerHelper.Update().Forget();
                break;
            case MapLevelProviderError.InvalidLevel:
                navigation.Push<IncompatibleLevelScreen>();
                break;
        }
    }

    public Task ShowNoNewLevelsPopup() => chapterLevelManagerHelper.AllLevelsPassed ? ShowAllLevelsCompletedCongratsPopup() : ShowLevelDownloadingPopup();

    public Task ShowLevelDownloadingPopup()
    {
        TileGameAnalytics.LogScreenShown(TileGameScreenNames.NewLevelsDownloading);
        return navigation.Push<LevelDownloadingScreen>().CloseTask;
    }

    public async Task ShowAllLevelsCompletedCongratsPopup()
    {
        // Only a close that yields true raises the event.
        if (await navigation.Push<SagaMapCompleteScreen>().CloseTask) RandomFlowActivated?.Invoke();
    }
}
