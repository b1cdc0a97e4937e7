/*
 * Gets wheel turns that Input sends to the nearest running receiver at or above the front hit.
 */
namespace Engine;

public interface IScrollable
{
    void Scrolled(PointerEvent e);
}
