namespace Tiles;

/// <summary>Reminds only of a power-up that the player could use or get.</summary>
public abstract class BasePowerUpReminder(
    string powerUpType,
    PowerUpsProvider powerUpsProvider,
    PowerUpsUnlockerProvider unlockerProvider,
    IRewardedVideoStateProvider rewardedVideoStateProvider) : IPowerUpReminder
{
    readonly IPowerUpUnlocker? powerUpUnlocker = unlockerProvider.Get(powerUpType);

    public IPowerUp PowerUp { get; } = powerUpsProvider.GetPowerUp(powerUpType)!;

    bool IsAvailable =>
        PowerUp.Count > 0 || PowerUp.CanBeBoughtForCoins || rewardedVideoStateProvider.State == RewardedVideoState.AdReady;

    public bool PerformReminderCheck() => powerUpUnlocker is { IsUnlocked: true } && !PowerUp.IsBlocked && CheckReminder() && IsAvailable;

    /// <summary>Whether the power-up would help in the current game.</summary>
    protected abstract bool CheckReminder();
}
