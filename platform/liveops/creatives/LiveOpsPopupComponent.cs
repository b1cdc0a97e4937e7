/*
 * Show pairs each element below the popup's object with the layout entry of the same internal name
 * and fills it. Whichever close part fires, the popup raises its own Closed.
 */
using Engine;

namespace Halvark.LiveOpsClient;

/// <summary>The root of a popup that came from the server.</summary>
public sealed class LiveOpsPopupComponent : Component
{
    internal event Action? Closed;

    internal void Show(CreativeModel model, ILayoutInteractivity interactivity, ILiveOpsProcessDelegate liveOpsProcessDelegate, LiveOpsLogs logs)
    {
        var elements = Object.Below<BaseLiveOpsPopupElementComponent>().ToArray();
        foreach (var close in Object.Below<ICreativeClose>()) close.Closed += () => Closed?.Invoke();
        foreach (var element in elements)
        {
            var layout = Array.Find(model.Layout, entry => entry.InternalName == element.InternalName);
            // Called even without an entry, because the element needs the interactivity to report
            // its use.
            element.Populate(layout, interactivity, liveOpsProcessDelegate);
            // ElementLayoutConverter has no value class for icon buttons, so their missing entry
            // is no error.
            if (layout == null && element.ElementType != ElementType.CreativeIconButton)
                logs.For("Popup").Error?.Log($"Can't find layoutElement for component ({element.InternalName}) in creative ({Object.Name}).");
        }
    }
}
