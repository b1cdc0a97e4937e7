using Halvark.Corvel.Parlo.Core.Messages;

namespace Halvark.Corvel.Parlo.Maps.Messages;

/// <summary>Puts map objects where another one stands.</summary>
public readonly record struct MessageSetPosition(Id MapObjectId, Id PositionId) : IMessage;
