using Halvark.Corvel.Parlo.Core.Messages;

namespace Halvark.Corvel.Parlo.Maps.Messages;

/// <summary>The camera shows things in the wanted size.</summary>
public readonly record struct MessageZoomCameraComplete : IMessage;
