/*
 * Scrolls a content object inside this object's box by changing the content's position. Drag and
 * wheel events set the position directly, while OnFrame either measures the speed of a running
 * drag or lets Glide carry the content on. Velocity is what passes from one to the other: the drag
 * leaves it behind and Glide uses it up. Beyond defines the ends for all of them, and Moves keeps
 * locked axes out.
 */
using System.Numerics;

namespace Engine;

/// <summary>Moves its content by dragging and by the wheel. The content glides on, and springs back from beyond its ends.</summary>
public sealed class ScrollArea : Component, IDraggable, IScrollable
{
    const float WheelStep = 120;
    const float SpringTime = 0.1f;
    const float SpeedLeftAfterSecond = 0.135f;
    const float SlowestGlide = 5;

    Vector2 dragStart;
    Vector2 lastPosition;
    bool isDragging;

    /// <summary>A child of this object, larger than it.</summary>
    public SceneObject Content { get; set; } = null!;

    public bool Vertical { get; set; } = true;

    public bool Horizontal { get; set; }

    /// <summary>Units per second.</summary>
    public Vector2 Velocity { get; set; }

    /// <summary>The visible part in units of the content.</summary>
    public Rect View
    {
        // Undoes the content's shift and scale. A box from 0 to 100 with the content at -50 and
        // scale 2 shows 25 to 75.
        get
        {
            var rect = Object.Box.Rect;
            var scale = new Vector2(Content.Scale.X, Content.Scale.Y);
            return Rect.FromCorners((rect.Min - Position) / scale, (rect.Max - Position) / scale);
        }
    }

    Vector2 Position
    {
        get => new(Content.Position.X, Content.Position.Y);
        set
        {
            // Writes only on a real change, and keeps the content's depth.
            if (Position != value) Content.Position = new(value, Content.Position.Z);
        }
    }

    void IDraggable.DragStarted(PointerEvent e)
    {
        isDragging = true;
        Velocity = Vector2.Zero;
        dragStart = lastPosition = Position;
    }

    void IDraggable.Dragged(PointerEvent e)
    {
        var box = Object.Box;
        // Measured from where the drag began and not from the last event, so the resistance is
        // applied once and does not pile up.
        var wanted = dragStart + box.FromScreen(e.Position, e.Camera) - box.FromScreen(e.Pressed, e.Camera);
        var position = Position;
        for (var axis = 0; axis < 2; axis++)
        {
            if (!Moves(axis)) continue;
            var beyond = Beyond(axis, wanted[axis]);
            position[axis] = wanted[axis] - beyond + Resisted(beyond, box.Rect.Size[axis]);
        }

        Position = position;
    }

    void IDraggable.DragEnded(PointerEvent e) => isDragging = false;

    public void Scrolled(PointerEvent e)
    {
        var axis = Vertical ? 1 : 0;
        if (!Moves(axis)) return;
        var position = Position;
        position[axis] -= e.Wheel * WheelStep;
        // Takes off whatever lies beyond the end, so the wheel stops there at once without a
        // spring.
        position[axis] -= Beyond(axis, position[axis]);
        Position = position;
        Velocity = Vector2.Zero;
    }

    protected override void OnFrame(float delta)
    {
        // The speed below is a division by delta.
        if (delta <= 0) return;
        // Blends over several frames, so one uneven frame does not decide the glide: a delta of
        // 0.02 takes over a fifth of the new speed, 0.1 or more all of it.
        if (isDragging) Velocity = Vector2.Lerp(Velocity, (Position - lastPosition) / delta, MathF.Min(1, delta * 10));
        else Glide(delta);
        // Has to come after the speed was measured, which needs the place of the frame before.
        lastPosition = Position;
    }

    protected override void OnDisabled()
    {
        // Otherwise OnFrame would still take a drag to be running once enabled again, and would
        // not glide or spring back.
        isDragging = false;
        Velocity = Vector2.Zero;
    }

    void Glide(float delta)
    {
        if (Velocity != Vector2.Zero && IsHeldStill()) Velocity = Vector2.Zero;
        var (position, velocity) = (Position, Velocity);
        for (var axis = 0; axis < 2; axis++)
        {
            if (!Moves(axis)) continue;
            var beyond = Beyond(axis, position[axis]);
            var speed = velocity[axis];
            if (MathF.Abs(beyond) > 0.5f)
            {
                // The target is the nearest end, as the position less its excess lies exactly on
                // it.
                position[axis] = Numbers.SmoothDamp(position[axis], position[axis] - beyond, ref speed, SpringTime, delta);
            }
            else
            {
                // The power makes the slowing independent of the frame rate: 1000 units per second
                // become 135 after one second, in however many frames.
                speed *= MathF.Pow(SpeedLeftAfterSecond, delta);
                if (MathF.Abs(speed) < SlowestGlide || beyond != 0) speed = 0;
                // An excess of half a unit or less is removed in one step, and the speed is
                // already 0 then.
                position[axis] += speed * delta - beyond;
            }

            velocity[axis] = speed;
        }

        (Position, Velocity) = (position, velocity);
    }

    /// <summary>A finger put on a gliding list stops it.</summary>
    bool IsHeldStill()
    {
        var input = Ambient.Get<Input>();
        return input.Pointer.WentDown() && input.HitsAt(input.Pointer.Position) is [var front, ..] && front.Above<ScrollArea>() == this;
    }

    bool Moves(int axis) => axis == 0 ? Horizontal : Vertical;

    /// <summary>How far the content would stand beyond its end at this position. Short content rests at the top and at the left.</summary>
    float Beyond(int axis, float position)
    {
        // With a view from 0 to 100 and content from 0 to 300 at scale 1, positions from -200 to 0
        // give 0; 20 gives 20 and -250 gives -50.
        var (view, content) = (Object.Box.Rect, Content.Box.Rect);
        var scale = axis == 0 ? Content.Scale.X : Content.Scale.Y;
        var low = position + content.Min[axis] * scale - view.Min[axis];
        var high = position + content.Max[axis] * scale - view.Max[axis];
        if (content.Size[axis] * scale <= view.Size[axis]) return axis == 0 ? low : high;
        return low > 0 ? low : high < 0 ? high : 0;
    }

    /// <summary>
    /// Nearly half the pull at first, then ever less, never reaching the size of the view: in a
    /// view of 400, a pull of 100 moves the content about 48.
    /// </summary>
    static float Resisted(float beyond, float size) =>
        size <= 0 ? 0 : MathF.Sign(beyond) * size * (1 - 1 / (MathF.Abs(beyond) * 0.55f / size + 1));
}
