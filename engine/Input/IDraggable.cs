namespace Engine;

public interface IDraggable
{
    /// <summary>False: drags go to the next object above.</summary>
    bool TakesDrags => true;

    void DragStarted(PointerEvent e) { }

    void Dragged(PointerEvent e) { }

    void DragEnded(PointerEvent e) { }
}
