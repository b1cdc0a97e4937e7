namespace Tiles;

/// <summary>A help during the game.</summary>
public interface IPowerUp : IAbility
{
    event Action<int>? OnCountChanged;

    /// <summary>It was used and paid for. It runs until <see cref="OnCompleted"/>.</summary>
    event Action? Used;

    event Action? Clicked;

    /// <summary>Its tiles have finished moving.</summary>
    event Action? OnCompleted;

    event Action? ReminderRequested;
    event Action? BuyByCoinsEnded;

    bool IsBlocked { get; }
    bool IsLockedByTutorial { get; }

    /// <summary>Runs without any condition and takes nothing from the inventory.</summary>
    bool UseForFree();

    void RequestReminder();
}
