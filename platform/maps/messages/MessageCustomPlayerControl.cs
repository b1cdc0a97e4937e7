using Halvark.Corvel.Parlo.Core.Messages;
using Halvark.Corvel.Parlo.Maps.Cameras;

namespace Halvark.Corvel.Parlo.Maps.Messages;

/// <summary>Puts another way of control in place of the usual one.</summary>
public readonly record struct MessageCustomPlayerControl(ICameraState CameraState) : IMessage;
