/*
 * Glides the grid camera to an object or to a size, by tweens under separate ids, so that one can
 * be replaced while the other goes on. Move and Zoom start them, and Tick carries them forward
 * only while this state is being ticked. MoveComplete and ZoomComplete tell when the camera has
 * arrived.
 */
using System.Numerics;
using Engine;
using Halvark.Corvel.Parlo.Core.Tweening;
using Halvark.Corvel.Parlo.Maps.MapObjects;
using Halvark.Corvel.Parlo.Maps.Utilities;

namespace Halvark.Corvel.Parlo.Maps.Cameras.States;

/// <summary>Glides to a place or to a size. Both can go on at once.</summary>
public sealed class Focus : ICameraState
{
    const string MoveId = "Move";
    const string ZoomId = "Zoom";

    readonly GridCamera gridCamera;
    readonly float baseOrthographicSize;
    readonly Tweener tweener = new();

    public Focus(GridCamera gridCamera, GridSettings settings)
    {
        (this.gridCamera, baseOrthographicSize) = (gridCamera, MapUtilities.GetBaseOrthographicSize(settings));
        // The tweener reports only an id, and whatever is not the move counts as the zoom; a third
        // kind of tween would need a case here.
        tweener.Complete += id => (id == MoveId ? MoveComplete : ZoomComplete)?.Invoke();
    }

    public event Action? MoveComplete;

    public event Action? ZoomComplete;

    public void Tick(float deltaTime)
    {
        gridCamera.Tick();
        tweener.Tick(deltaTime);
    }

    public void Move(MapObject mapObject, float duration, EaseType ease)
    {
        tweener.Remove(MoveId);
        // Starts from where the camera is now, even in the middle of an earlier glide. The target
        // is read once, so an object that walks on is not followed.
        var (start, target) = (gridCamera.WorldPosition, mapObject.Object.WorldPosition);
        // Without time or distance there is nothing to glide, so the camera jumps and MoveComplete
        // is raised before the method returns.
        if (duration > 0 && Vector3.DistanceSquared(start, target) >= 1e-10f)
        {
            tweener.Add(MoveId, duration, ease, start, target, position => gridCamera.WorldPosition = position);
            return;
        }

        gridCamera.WorldPosition = target;
        MoveComplete?.Invoke();
    }

    public void Zoom(float zoomValue, float duration, EaseType ease)
    {
        tweener.Remove(ZoomId);
        // A greater value shows less: with a base size of 5, a value of 2 gives a size of 2.5. The
        // caller has to keep zero out.
        var (start, target) = (gridCamera.Camera.Size, baseOrthographicSize / zoomValue);
        if (duration > 0 && !Numbers.Near(start, target))
        {
            tweener.Add(ZoomId, duration, ease, start, target, size => gridCamera.Camera.Size = size);
            return;
        }

        gridCamera.Camera.Size = target;
        ZoomComplete?.Invoke();
    }
}
