using Engine;

namespace Tiles;

/// <summary>Remembers, when a game scene opens, for which events its games will count.</summary>
public sealed class LiveOpsLastInteractedEventSetter(LiveOpsEventFacade[] facades) : IInitializable
{
    public void Initialize()
    {
        foreach (var manager in facades.Select(facade => facade.EventsManager))
        {
            if (manager.ActiveUnlockedEvent is { } active) manager.LastInteractedEventId = active.Id;
        }
    }
}
