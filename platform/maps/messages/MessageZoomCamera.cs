using Halvark.Corvel.Parlo.Core.Messages;
using Halvark.Corvel.Parlo.Core.Tweening;

namespace Halvark.Corvel.Parlo.Maps.Messages;

/// <summary>Twice the value shows things twice as large; 1 is the usual size.</summary>
public readonly record struct MessageZoomCamera(float Value, float Duration, EaseType Ease) : IMessage;
