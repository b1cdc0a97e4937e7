using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>Decides what the player sees first: the map, the daily challenge, level 1, or why a level could not be played.</summary>
public sealed class MetaSceneInitializer(
    TileGameApplication application,
    MapGame mapGame,
    NavigationHelper navigationHelper,
    IDailyChallengeModel dailyChallengeModel,
    OpenedReminders openedReminders,
    MapLevelPopupsHandler popupsHandler,
    SceneActivationContextContainer sceneActivationContextContainer,
    INavigation navigation,
    ISceneLoader sceneLoader) : BaseSceneInitializer(navigation, sceneLoader)
{
    const string AppStart = "App_Start";

    /// <summary>The steps of the start in their order, as analytics know them.</summary>
    static readonly string[] ApiAnalyticsNames = ["game_server_init", "download_levels"];

    public override void Initialize()
    {
        base.Initialize();
        Start().Forget();
    }

    public override void ShowNextScreen(SceneActivationContext activationContext)
    {
        switch (activationContext.TransitionDirection)
        {
            case SceneTransitionDirection.GameToDailyChallenge:
                navigationHelper.ShowDailyChallengesScreen(dailyChallengeModel.DisplayedScrapbook?.Id ?? -1).Forget();
                break;
            case SceneTransitionDirection.StartupToMeta:
                LogAppStart();
                if (!openedReminders.TryStart()) mapGame.AppStart().Forget();
                break;
            default:
                navigationHelper.ShowMap(AppStart, -1).Forget();
                popupsHandler.HandleErrors(activationContext.Error);
                activationContext.Error = MapLevelProviderError.None;
                break;
        }
    }

    async Task Start()
    {
        await application.AppStartedTask;
        await Wait.NextFrame();
        ShowNextScreen(sceneActivationContextContainer.SceneActivationContext ?? new());
        openedReminders.Watch();
    }

    /// <summary>Names what was still running when the splash screen had to end.</summary>
    void LogAppStart()
    {
        var left = ApiAnalyticsNames.Skip(application.StartupSequenceState).ToList();
        TileGameAnalytics.LogAppStart(left.Count == 0 ? null : string.Join(", ", left));
    }
}
