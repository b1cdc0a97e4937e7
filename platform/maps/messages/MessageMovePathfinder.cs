using Halvark.Corvel.Parlo.Core.Messages;

namespace Halvark.Corvel.Parlo.Maps.Messages;

/// <summary>Lets walkers go to another map object, or be there at once.</summary>
public readonly record struct MessageMovePathfinder(Id PathfinderId, Id DestinationId, bool Instant) : IMessage;
