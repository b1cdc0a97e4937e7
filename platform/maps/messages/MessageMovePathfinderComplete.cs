using Halvark.Corvel.Parlo.Core.Messages;

namespace Halvark.Corvel.Parlo.Maps.Messages;

/// <summary>A walker has arrived, or cannot go.</summary>
public readonly record struct MessageMovePathfinderComplete(Id? PathfinderId) : IMessage;
