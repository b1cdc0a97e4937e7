using Engine;

namespace Tiles;

/// <summary>Remembers for which events a new game will count. They may arrive between two games of a scene.</summary>
public sealed class LiveOpsLastInteractedEventSetter(LiveOpsEventFacade[] facades, AppEvents appEvents) : IInitializable, IDisposable
{
    public void Initialize() => appEvents.GameGenerated += OnGameGenerated;

    public void Dispose() => appEvents.GameGenerated -= OnGameGenerated;

    void OnGameGenerated()
    {
        foreach (var manager in facades.Select(facade => facade.EventsManager))
        {
            if (manager.ActiveUnlockedEvent is { } active) manager.LastInteractedEventId = active.Id;
        }
    }
}
