namespace Engine;

public interface IDraggable
{
    void DragStarted(PointerEvent e) { }

    void Dragged(PointerEvent e) { }

    void DragEnded(PointerEvent e) { }
}
