using Halvark.Corvel.Parlo.Core.Messages;

namespace Halvark.Corvel.Parlo.Maps.Variants.Messages;

/// <summary>The player is asked to choose. Until then the map stays as it is.</summary>
public readonly record struct MessagePresentVariantChoice(VariantGroup Group) : IMessage;
