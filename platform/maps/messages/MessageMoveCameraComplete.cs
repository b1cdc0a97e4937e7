using Halvark.Corvel.Parlo.Core.Messages;

namespace Halvark.Corvel.Parlo.Maps.Messages;

/// <summary>The camera has arrived.</summary>
public readonly record struct MessageMoveCameraComplete : IMessage;
