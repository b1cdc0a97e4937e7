/*
 * Turns the drag calls of IDraggable into events, so that other code can react to a drag without
 * implementing the interface; without subscribers a call does nothing.
 */
using Engine;

namespace Tiles;

/// <summary>Tells how a pointer drags its object.</summary>
public sealed class DragHandler : Component, IDraggable
{
    public event Action<PointerEvent>? BeganDrag;

    public event Action<PointerEvent>? Drag;

    public event Action<PointerEvent>? EndDrag;

    public void DragStarted(PointerEvent e) => BeganDrag?.Invoke(e);

    public void Dragged(PointerEvent e) => Drag?.Invoke(e);

    public void DragEnded(PointerEvent e) => EndDrag?.Invoke(e);
}
