/*
 * Moves the grid camera through one state at a time: player control, a glide to a place or size,
 * or following an object. Messages on the bus choose the state, and Tick passes each frame on to
 * the current one. Moves and zooms share one Focus, whose events become completion messages for
 * the host. A finished glide does not hand the camera back to the player; that takes a message of
 * its own.
 */
using Engine;
using Halvark.Corvel.Parlo.Core.Messages;
using Halvark.Corvel.Parlo.Maps.Cameras.States;
using Halvark.Corvel.Parlo.Maps.Ids;
using Halvark.Corvel.Parlo.Maps.MapObjects;
using Halvark.Corvel.Parlo.Maps.Messages;
using Halvark.Corvel.Parlo.Maps.Utilities;

namespace Halvark.Corvel.Parlo.Maps.Cameras;

// In here, so that it is not taken for the logger of the whole platform.
using Halvark.Corvel.Parlo.Core.Logging;

/// <summary>Hands the camera from one state to another, as the messages say.</summary>
public sealed class CameraSystem
{
    readonly MessageBus messageBus;
    readonly GridCamera gridCamera;
    readonly GridSettings settings;
    readonly IdSystem idSystem;
    readonly Focus focus;
    readonly FollowTarget followTarget;
    /// <summary>
    /// Not readonly, because the host may put a control of its own in its place.
    /// </summary>
    ICameraState playerControl;
    ICameraState? currentState;

    public CameraSystem(MessageBus messageBus, GridCamera gridCamera, GridSettings settings, IdSystem idSystem)
    {
        (this.messageBus, this.gridCamera, this.settings, this.idSystem) = (messageBus, gridCamera, settings, idSystem);
        focus = new(gridCamera, settings);
        followTarget = new(gridCamera);
        playerControl = new PlayerControl(gridCamera, settings);
        messageBus.Subscribe<MessageSetCameraConstraint>(SetConstraint);
        messageBus.Subscribe<MessageMoveCamera>(Move);
        messageBus.Subscribe<MessageZoomCamera>(Zoom);
        messageBus.Subscribe<MessageCameraFollowTarget>(Follow);
        // The lambda reads the field when the message comes, so a control that was set in the
        // meantime is the one that enters.
        messageBus.Subscribe<MessageCameraPlayerControl>(_ => SetState(playerControl));
        messageBus.Subscribe<MessageCustomPlayerControl>(SetPlayerControl);
        // The camera needs its angle, size and clip planes before the first state takes over.
        gridCamera.Initialize(settings);
        SetState(playerControl);
    }

    public void Tick(float deltaTime) => currentState?.Tick(deltaTime);

    /// <summary>
    /// Choosing the state that is already current still runs its Exit and Enter, which for
    /// PlayerControl ends the drag in progress.
    /// </summary>
    void SetState(ICameraState newState)
    {
        currentState?.Exit();
        currentState = newState;
        currentState.Enter();
    }

    void SetConstraint(MessageSetCameraConstraint message)
    {
        var found = new List<CameraConstraint>();
        // Without an id the list stays empty and null is passed on below, which removes the
        // constraint. With several matches the first one wins.
        if (message.MapObjectId is { } id && idSystem.TryGetMapObjectsWithBehaviour(id, out found) && found.Count > 1)
        {
            Logger.Log($"{found.Count} camera constraints with id {id} were found. Please ensure each camera constraint has a unique id. " +
                $"Defaulting to '{found[0].Object.Name}'.");
        }

        gridCamera.SetConstraint(found.FirstOrDefault());
    }

    void Move(MessageMoveCamera message)
    {
        if (FindTarget(message.MapObjectId) is not { } target) return;
        // Bounds with a height also set the zoom, so that the view fits them. The size is handed
        // over as a zoom value because Focus divides the base size by it.
        if (target.Is<CameraBounds>(out var bounds) && bounds.Size.Y > 0)
        {
            var size = MapUtilities.GetOrthographicSize(settings, bounds.Size.Y);
            focus.Zoom(MapUtilities.GetZoomValue(size, MapUtilities.GetBaseOrthographicSize(settings)), message.Duration, message.Ease);
        }

        // Hooked up before the move starts, since a move without duration or distance completes
        // inside the call.
        focus.MoveComplete += CompleteMove;
        focus.Move(target, message.Duration, message.Ease);
        SetState(focus);
    }

    void CompleteMove()
    {
        // Comes off before the message goes out, because a listener may start the next move at
        // once, inside the send.
        focus.MoveComplete -= CompleteMove;
        messageBus.Send(new MessageMoveCameraComplete());
    }

    void Zoom(MessageZoomCamera message)
    {
        // Focus divides the base size by this value: 2 halves the view, while 0 would make it
        // infinite and a negative value would turn it over.
        if (!(message.Value > 0 && float.IsFinite(message.Value)))
        {
            Logger.LogError(FormattableString.Invariant($"[Camera System] {message.Value} is no size to show things in."));
            return;
        }

        // As in Move, an immediate zoom completes inside the call and would otherwise go unheard.
        focus.ZoomComplete += CompleteZoom;
        focus.Zoom(message.Value, message.Duration, message.Ease);
        SetState(focus);
    }

    void CompleteZoom()
    {
        focus.ZoomComplete -= CompleteZoom;
        messageBus.Send(new MessageZoomCameraComplete());
    }

    /// <summary>
    /// Both failures return before SetState, so the camera stays with the state that it has.
    /// </summary>
    void Follow(MessageCameraFollowTarget message)
    {
        if (message.MapObjectId is not { } id)
        {
            Logger.LogError("[Camera System] Attempted to follow, but no id was provided.");
            return;
        }

        if (FindTarget(id) is not { } target)
        {
            Logger.LogError($"[Camera System] Failed to follow target {id}");
            return;
        }

        followTarget.SetTarget(target);
        SetState(followTarget);
    }

    void SetPlayerControl(MessageCustomPlayerControl message)
    {
        // The comparison has to come before the field is replaced, or it could not tell that the
        // old control was in charge. While another state runs, the new control waits for the next
        // MessageCameraPlayerControl.
        if (currentState == playerControl) currentState = message.CameraState;
        playerControl = message.CameraState;
    }

    /// <summary>
    /// Gives null when no object has the id, which callers take as a reason to leave the camera
    /// alone. With several matches the first is taken and a warning names it.
    /// </summary>
    MapObject? FindTarget(Id? id)
    {
        if (!idSystem.TryGetMapObjects(id, out var found)) return null;
        if (found.Count > 1)
        {
            Logger.LogWarning($"[Map] Attempted to set the camera target to id '{id}' but there are {found.Count} map objects with this id. " +
                $"Defaulting to {found[0].Object.Name}");
        }

        return found[0].OrNull();
    }
}
