/*
 * Turns the moves of one pointer into press, click and drag events. The constructor settles who is
 * pressed and who is dragged from the front hit, and Input then calls Begin, Move and End, with
 * Check once a frame. The two receivers may be different objects, and a drag can take the press
 * away from the first.
 */
using System.Numerics;

namespace Engine;

/// <summary>One pointer from going down to going up.</summary>
sealed class Touch
{
    const float DragDistance = 6;

    readonly HitTest hits;
    readonly int pointer;
    readonly Vector2 start;
    readonly Camera? camera;
    SceneObject? draggable;
    SceneObject? pressed;
    Vector2 position;
    bool isInside = true;
    bool isDragging;

    public Touch(HitTest hits, int pointer, Vector2 at)
    {
        (this.hits, this.pointer, start, position) = (hits, pointer, at, at);
        // Over nothing, both receivers stay null and the later calls send no events.
        if (hits.Front(at) is not { } hit) return;
        camera = hit.Camera;
        pressed = Receivers.Nearest<IPressable>(hit.Object);
        draggable = Receivers.Nearest<IDraggable>(hit.Object, static receiver => receiver.TakesDrags);
    }

    public SceneObject? Pressed => pressed;

    public Vector2 Position => position;

    public void Begin() => Receivers.Send<IPressable>(pressed, static (receiver, e) => receiver.PointerDown(e), EventAt(start));

    /// <summary>What was switched off while pressed gets no more events, even if it comes back.</summary>
    public void Check()
    {
        if (pressed is { IsShown: false }) pressed = null;
        if (draggable is { IsShown: false }) draggable = null;
    }

    public void Move(Vector2 to)
    {
        // Made before the position changes, since EventAt takes the step as the new point minus
        // the old one.
        var e = EventAt(to);
        position = to;
        // Measured from the start, not the last point: from (0, 0), a move to (3, 4) is 5 and no
        // drag yet, (0, 6) starts one.
        if (!isDragging && draggable != null && Vector2.Distance(start, to) >= DragDistance) StartDrag(e);
        if (isDragging) Receivers.Send<IDraggable>(draggable, static (receiver, e) => receiver.Dragged(e), e);
        if (pressed == null || IsOver(to) == isInside) return;
        isInside = !isInside;
        foreach (var component in pressed.Components.ToArray())
        {
            if (component is IPointerWatcher watcher) watcher.PointerInside(isInside);
        }
    }

    public void End(Vector2 at, bool clicks)
    {
        var e = EventAt(at);
        // Settled before PointerUp is sent, because a receiver may move or hide what lies under
        // the pointer.
        clicks = clicks && !isDragging && IsOver(at);
        Receivers.Send<IPressable>(pressed, static (receiver, e) => receiver.PointerUp(e), e);
        if (clicks) Receivers.Send<IPressable>(pressed, static (receiver, e) => receiver.PointerClick(e), e);
        if (isDragging) Receivers.Send<IDraggable>(draggable, static (receiver, e) => receiver.DragEnded(e), e);
    }

    void StartDrag(PointerEvent e)
    {
        isDragging = true;
        if (pressed != draggable)
        {
            // So a list scrolls when it is dragged by a button in it.
            Receivers.Send<IPressable>(pressed, static (receiver, e) => receiver.PointerUp(e), e);
            // It has had its PointerUp, so End must not send another. When both are the same
            // object, the press stays and End sends the release without a click.
            pressed = null;
        }

        Receivers.Send<IDraggable>(draggable, static (receiver, e) => receiver.DragStarted(e), e);
    }

    bool IsOver(Vector2 point) => pressed != null && Receivers.Nearest<IPressable>(hits.Front(point)?.Object) == pressed;

    PointerEvent EventAt(Vector2 at) => new(pointer, at, at - position, start, 0, camera);
}
