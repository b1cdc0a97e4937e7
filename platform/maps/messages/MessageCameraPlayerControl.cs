using Halvark.Corvel.Parlo.Core.Messages;

namespace Halvark.Corvel.Parlo.Maps.Messages;

/// <summary>Gives the camera back to the player.</summary>
public readonly record struct MessageCameraPlayerControl : IMessage;
