/*
 * Lets the pointer pan the grid camera and the wheel zoom it. Each tick pans, zooms, holds the
 * view within the constraint and then lets the camera report its change, in that order. Between
 * ticks only the last screen position of the drag is kept; the ground below it is worked out anew
 * from the present camera.
 */
using System.Numerics;
using Engine;
using Halvark.Corvel.Parlo.Core.Tweening;
using Halvark.Corvel.Parlo.Maps.Utilities;
using Easing = Halvark.Corvel.Parlo.Core.Tweening.Easing;

namespace Halvark.Corvel.Parlo.Maps.Cameras.States;

/// <summary>The player drags the ground and turns the wheel.</summary>
public sealed class PlayerControl(GridCamera gridCamera, GridSettings settings) : ICameraState
{
    const float ZoomSpeedMouse = 3;
    const float SlowZoomSpeed = 0.3f;

    /// <summary>
    /// The names run against the sizes: MinZoom gives the greatest one. With the default settings
    /// and a base size of 5, the size may go from 0.5 to 25.
    /// </summary>
    readonly float maxOrthographicSize = MapUtilities.GetBaseOrthographicSize(settings) * settings.MinZoom;
    readonly float minOrthographicSize = MapUtilities.GetBaseOrthographicSize(settings) * settings.MaxZoom;

    /// <summary>Null: the ground is not held.</summary>
    Vector2? previousPanPosition;

    /// <summary>Where a drag stood before the camera was taken away means nothing any more.</summary>
    public void Enter() => previousPanPosition = null;

    public void Tick(float deltaTime)
    {
        var input = App.Current.Input;
        HandlePan(input.Pointer);
        Zoom(input.Pointer.Wheel, input.IsDown(Key.Shift) ? SlowZoomSpeed : ZoomSpeedMouse);
        // Follows both pan and zoom, since either can push the view over the edge of the
        // constraint.
        gridCamera.UpdateClampedPosition(deltaTime);
        gridCamera.Tick();
    }

    void HandlePan(Pointer pointer)
    {
        // The last position outlives the release of the button. Without this reset, a new press
        // elsewhere would make the map leap by the way between the two.
        if (pointer.WentDown() || pointer.WentDown(PointerButton.Middle)) previousPanPosition = null;
        if (!pointer.IsHeld() && !pointer.IsHeld(PointerButton.Middle)) return;

        var position = pointer.Position;
        // Both points are projected before the camera moves, so the ground stays under the
        // pointer: dragged from x 3 to x 5, the camera moves by -2.
        if (previousPanPosition is { } previous) gridCamera.WorldPosition += GroundAt(previous) - GroundAt(position);
        previousPanPosition = position;
    }

    Vector3 GroundAt(Vector2 point)
    {
        var size = gridCamera.Camera.PixelSize;
        // Turns Y over, from counting down from the top to counting up from the bottom: on a view
        // 1080 high, 100 becomes 980.
        return MapUtilities.ScreenToWorldPosition(point with { Y = size.Y - point.Y }, size, gridCamera.Camera);
    }

    /// <summary>The steps get smaller as the view closes in.</summary>
    void Zoom(float offset, float speed)
    {
        if (offset == 0) return;
        var (size, range) = (gridCamera.Camera.Size, maxOrthographicSize - minOrthographicSize);
        // Runs from 0 at the nearest size to 1 at the farthest; equal limits would divide by zero.
        var part = range > 0 ? (size - minOrthographicSize) / range : 0;
        // Halfway the easing gives 0.875, so one unit of the wheel at speed 3 changes the size by
        // 2.625. Without the floor of 0.1 the step at the nearest size would be 0, and the wheel
        // could not lead out again.
        var step = Math.Clamp(Easing.Ease(EaseType.EaseOutCubic, part), 0.1f, 1) * speed * offset;
        gridCamera.Camera.Size = Math.Clamp(size - step, minOrthographicSize, maxOrthographicSize);
    }
}
