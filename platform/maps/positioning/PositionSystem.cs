/*
 * Puts map objects on the cell of another one, at once and without a path, when a
 * MessageSetPosition arrives. An unknown id on either side ends it without a log entry, and with
 * several destinations it warns and takes the first.
 */
using Halvark.Corvel.Parlo.Core.Messages;
using Halvark.Corvel.Parlo.Maps.Data.Utilities;
using Halvark.Corvel.Parlo.Maps.Ids;
using Halvark.Corvel.Parlo.Maps.Messages;

namespace Halvark.Corvel.Parlo.Maps.Positioning;

// In here, so that it is not taken for the logger of the whole platform.
using Halvark.Corvel.Parlo.Core.Logging;

public sealed class PositionSystem
{
    readonly IdSystem idSystem;

    public PositionSystem(MessageBus messageBus, IdSystem idSystem)
    {
        this.idSystem = idSystem;
        messageBus.Subscribe<MessageSetPosition>(SetPosition);
    }

    void SetPosition(MessageSetPosition message)
    {
        if (!idSystem.TryGetMapObjects(message.MapObjectId, out var mapObjects)) return;
        if (!idSystem.TryGetMapObjects(message.PositionId, out var destinations)) return;
        if (destinations.Count > 1)
        {
            Logger.LogWarning($"[Position System] Attempted to move {mapObjects.Count} map object(s) with id '{message.MapObjectId}' " +
                $"to a position with id '{message.PositionId}', but there are {destinations.Count} map objects with this id. " +
                "Please ensure the destination has a unique id.");
        }

        // Unlike PathfindingSystem, this takes the first destination even if it is not running.
        // The objects moved all end up on the same cell.
        var destination = destinations[0].GetGridPosition();
        foreach (var mapObject in mapObjects) mapObject.SetGridPosition(destination);
    }
}
