using Halvark.Corvel.Parlo.Core.Messages;

namespace Halvark.Corvel.Parlo.Maps.Messages;

/// <summary>Keeps the player within the constraint with this id. Without one the camera is free.</summary>
public readonly record struct MessageSetCameraConstraint(Id? MapObjectId) : IMessage;
