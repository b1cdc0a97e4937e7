namespace Tiles;

/// <summary>Decides when the player meets an event.</summary>
public interface ILiveOpsEventUnlocker
{
    event Action? EventUnlocked;

    /// <summary>Its intro was shown.</summary>
    bool IsEventUnlocked { get; }

    bool IsIntroShowing { get; }

    /// <summary>Nothing else fills an event.</summary>
    bool HasNewLevelsAhead { get; }

    void SetActiveEvent(LiveOpsEventModel? activeEvent);

    /// <summary>Shows the intro if its time has come, and completes when it is closed.</summary>
    Task TryUnlock();
}
