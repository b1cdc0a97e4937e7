using Engine;

namespace Halvark.LiveOpsClient;

/// <summary>Shows a text of the game in the label beside it, in the player's language.</summary>
public sealed class TextLocalisedPopupComponent() : BaseLiveOpsPopupElementComponent(ElementType.TextLocalised)
{
    private protected override void PopulateInternal(ElementLayout layout, ILiveOpsProcessDelegate liveOpsProcessDelegate) =>
        Object.GetOrAdd<LocalisedLabel>().Term = layout.Read<TextLocalisedLayoutValue>().TextKey ?? "";
}
