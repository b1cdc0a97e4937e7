/*
 * Receives the course of a press from Touch, which sends the release before any click.
 */
namespace Engine;

public interface IPressable
{
    void PointerDown(PointerEvent e) { }

    void PointerUp(PointerEvent e) { }

    void PointerClick(PointerEvent e) { }
}
