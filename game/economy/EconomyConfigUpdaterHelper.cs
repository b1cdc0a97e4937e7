using Engine;

namespace Tiles;

/// <summary>Lets new prices wait while the player looks at old ones.</summary>
public sealed class EconomyConfigUpdaterHelper(EconomyConfig economyConfig, IRemoteConfig remoteConfig, NavigationContainer navigationContainer)
    : IInitializable, IDisposable
{
    /// <summary>By name, since they belong to features of their own.</summary>
    static readonly string[] FrozenScreens = [nameof(ResultScreen), nameof(DailyChallengeResultScreen), nameof(GameScreen)];

    bool isWaiting;

    public void Initialize() => remoteConfig.SubscribeUpdateHandler(OnRemoteConfigUpdated);

    public void Dispose() => remoteConfig.UnsubscribeUpdateHandler(OnRemoteConfigUpdated);

    void OnRemoteConfigUpdated() => UpdateEconomyConfig().Forget();

    async Task UpdateEconomyConfig()
    {
        // The update that waits will read the newest values.
        if (isWaiting) return;
        isWaiting = true;
        try
        {
            var frozen = navigationContainer.SceneNavigation?.Stack.FirstOrDefault(screen => FrozenScreens.Contains(screen.GetType().Name));
            if (frozen != null) await frozen.CloseTask;
        }
        finally
        {
            isWaiting = false;
        }

        economyConfig.UpdateConfigs();
    }
}
