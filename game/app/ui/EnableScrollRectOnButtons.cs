/*
 * Passes pointer input from its object to the nearest ScrollArea above it, which OnStarted looks
 * up. The hit area is switched off from the start of a drag to its end.
 */
using Engine;

namespace Tiles;

/// <summary>Hands drags and the wheel on to the list around it, and lets nothing be pressed meanwhile.</summary>
public sealed class EnableScrollRectOnButtons : Component, IDraggable, IScrollable
{
    ScrollArea? scrollRect;
    bool defaultRaycastValue;

    public HitArea? RaycastArea { get; init; }

    public void DragStarted(PointerEvent e)
    {
        if (RaycastArea != null) RaycastArea.Enabled = false;
        (scrollRect as IDraggable)?.DragStarted(e);
    }

    public void Dragged(PointerEvent e) => (scrollRect as IDraggable)?.Dragged(e);

    public void DragEnded(PointerEvent e)
    {
        // Restores the state read in OnStarted, so an area that was disabled then stays disabled
        // after a drag.
        if (RaycastArea != null) RaycastArea.Enabled = defaultRaycastValue;
        (scrollRect as IDraggable)?.DragEnded(e);
    }

    public void Scrolled(PointerEvent e) => scrollRect?.Scrolled(e);

    protected override void OnStarted()
    {
        scrollRect = Object.Parent?.Above<ScrollArea>();
        defaultRaycastValue = RaycastArea is { Enabled: true };
    }
}
