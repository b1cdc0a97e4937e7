using Halvark.Corvel.Parlo.Core.Messages;

namespace Halvark.Corvel.Parlo.Maps.Variants.Messages;

/// <summary>Chooses a variant and shows it.</summary>
public readonly record struct MessageSetVariant(VariantGroup Group, Variant Variant) : IMessage;
