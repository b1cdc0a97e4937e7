using Halvark.Corvel.Parlo.Core.Messages;
using Halvark.Corvel.Parlo.Core.Tweening;

namespace Halvark.Corvel.Parlo.Maps.Messages;

/// <summary>Lets the camera glide to a map object, and close in on its bounds if it has some.</summary>
public readonly record struct MessageMoveCamera(Id? MapObjectId, float Duration, EaseType Ease) : IMessage;
