/*
 * Answers a MessageMovePathfinder with a walk, a jump or nothing, and reports the end with
 * MessageMovePathfinderComplete. Move looks up the destination and the walkers, and TryWalk starts
 * each of them. Where it returns false the completion goes out at once; otherwise CompleteWalk
 * sends it when the Pathfinder raises FinishedMoving.
 */
using Halvark.Corvel.Parlo.Core.Messages;
using Halvark.Corvel.Parlo.Maps.Data;
using Halvark.Corvel.Parlo.Maps.Data.Utilities;
using Halvark.Corvel.Parlo.Maps.Ids;
using Halvark.Corvel.Parlo.Maps.Messages;
using Halvark.Corvel.Parlo.Maps.Navigation;

namespace Halvark.Corvel.Parlo.Maps.Pathfinding;

// In here, so that it is not taken for the logger of the whole platform.
using Halvark.Corvel.Parlo.Core.Logging;

/// <summary>Sends walkers to map objects. Who sent one always hears that its move is over, also when it could not begin.</summary>
public sealed class PathfindingSystem
{
    readonly MessageBus messageBus;
    readonly IdSystem idSystem;
    readonly NavigationSystem navigationSystem;
    /// <summary>
    /// One buffer serves all walks, since Path.Rebuild turns the cells into waypoints of its own
    /// before the next search clears it.
    /// </summary>
    readonly List<GridPosition> pathBuffer = new(128);

    public PathfindingSystem(MessageBus messageBus, IdSystem idSystem, NavigationSystem navigationSystem)
    {
        (this.messageBus, this.idSystem, this.navigationSystem) = (messageBus, idSystem, navigationSystem);
        messageBus.Subscribe<MessageMovePathfinder>(Move);
    }

    void Move(MessageMovePathfinder message)
    {
        // Without a destination the walkers are not looked up at all. Either failure still sends
        // one completion, so that the sender isn't left waiting.
        if (FindDestination(message) is not { } destination ||
            !idSystem.TryGetMapObjectsWithBehaviour<Pathfinder>(message.PathfinderId, out var pathfinders))
        {
            Complete(message.PathfinderId);
            return;
        }

        foreach (var pathfinder in pathfinders)
        {
            // A walker sent off again in mid-walk still has the handler. Taking it off first keeps
            // it from being there twice, which would run CompleteWalk twice on arrival.
            pathfinder.FinishedMoving -= CompleteWalk;
            pathfinder.ClearPath();
            // With several walkers under one id, each sends a completion of its own, so three
            // walkers make three messages.
            if (!TryWalk(pathfinder, destination, message)) Complete(message.PathfinderId);
        }
    }

    GridPosition? FindDestination(MessageMovePathfinder message)
    {
        var attempt = $"Attempted to move '{message.PathfinderId}' to '{message.DestinationId}'";
        if (!idSystem.TryGetMapObjects(message.DestinationId, out var found))
        {
            Logger.LogError($"{attempt}, which doesn't exist!");
            return null;
        }

        var enabled = found.Where(static mapObject => mapObject.IsRunning).ToList();
        if (enabled.Count == 0)
        {
            var count = found.Count == 1 ? "is 1" : $"are {found.Count}";
            Logger.LogWarning($"{attempt} of which there {count} in this map, but none are enabled.");
            return null;
        }

        if (enabled.Count > 1)
        {
            Logger.LogWarning($"{attempt}, but there are {enabled.Count} map objects with this id. " +
                "Please ensure the destination has a unique id, or that the others are disabled.");
        }

        return enabled[0].GetGridPosition();
    }

    /// <summary>False when there is nothing to walk.</summary>
    bool TryWalk(Pathfinder pathfinder, GridPosition destination, MessageMovePathfinder message)
    {
        var start = pathfinder.MapObject.GetGridPosition();
        if (message.Instant)
        {
            // An instant move needs no path, so false makes Move report it as over at once.
            pathfinder.MapObject.SetGridPosition(destination);
            return false;
        }

        if (start == destination)
        {
            Logger.Log($"'{message.PathfinderId}' is already at '{message.DestinationId}'");
            return false;
        }

        pathBuffer.Clear();
        if (!navigationSystem.TryGetPath(start, destination, pathBuffer))
        {
            Logger.LogError($"Failed to create a path when trying to move '{message.PathfinderId}' to '{message.DestinationId}'");
            return false;
        }

        pathfinder.FinishedMoving += CompleteWalk;
        pathfinder.SetPath(pathBuffer);
        return true;
    }

    void CompleteWalk(Pathfinder pathfinder)
    {
        pathfinder.FinishedMoving -= CompleteWalk;
        // The event carries only the walker, so the id is read from it, and is null when it has no
        // Identifiable.
        Complete(pathfinder.MapObject.Is<Identifiable>(out var identifiable) ? identifiable.Id : null);
    }

    void Complete(Id? pathfinderId) => messageBus.Send(new MessageMovePathfinderComplete(pathfinderId));
}
