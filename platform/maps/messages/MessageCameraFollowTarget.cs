using Halvark.Corvel.Parlo.Core.Messages;

namespace Halvark.Corvel.Parlo.Maps.Messages;

/// <summary>Lets the camera follow a map object.</summary>
public readonly record struct MessageCameraFollowTarget(Id? MapObjectId) : IMessage;
