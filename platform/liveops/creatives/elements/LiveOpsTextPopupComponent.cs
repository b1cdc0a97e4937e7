using Engine;

namespace Halvark.LiveOpsClient;

/// <summary>Shows a text in the label beside it.</summary>
public sealed class LiveOpsTextPopupComponent() : BaseLiveOpsPopupElementComponent(ElementType.Text)
{
    private protected override void PopulateInternal(ElementLayout layout, ILiveOpsProcessDelegate liveOpsProcessDelegate) =>
        Object.GetOrAdd<Label>().Text = layout.Read<TextLayoutValue>().Text ?? "";
}
