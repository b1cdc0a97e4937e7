using Halvark.Corvel.Parlo.Core.Messages;

namespace Halvark.Corvel.Parlo.Maps.Variants.Messages;

/// <summary>The player has chosen. This is for those around the map; the map itself does nothing.</summary>
public readonly record struct MessageConfirmVariantChoice(VariantGroup Group, string GroupId, Variant Variant, string VariantId) : IMessage;
