using Halvark.Corvel.Parlo.Core.Messages;

namespace Halvark.Corvel.Parlo.Maps.Messages;

/// <summary>Lets the map objects with this id play an animation.</summary>
public readonly record struct MessageAnimation(Id MapObjectId, string AnimationName, bool Loop) : IMessage;
