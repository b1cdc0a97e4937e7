/*
 * Switches hideables between their near and far looks when the camera's zoom changes. FollowCamera
 * and Toggle both lead to Refresh, which compares the zoom with each threshold and leaves out
 * those whose id is ignored. Layers must be added through AddLayer, which itself refreshes
 * nothing: new hideables keep their look until the next Refresh.
 */
using Engine;
using Halvark.Corvel.Parlo.Core.Messages;
using Halvark.Corvel.Parlo.Maps.Cameras;
using Halvark.Corvel.Parlo.Maps.GridObjects;
using Halvark.Corvel.Parlo.Maps.Hideables.Behaviours;
using Halvark.Corvel.Parlo.Maps.Hideables.Messages;
using Halvark.Corvel.Parlo.Maps.Ids;

namespace Halvark.Corvel.Parlo.Maps.Hideables;

// In here, so that it is not taken for the logger of the whole platform.
using Halvark.Corvel.Parlo.Core.Logging;

/// <summary>Hides and shows things as the camera comes nearer.</summary>
public sealed class HideableSystem
{
    readonly IdSystem idSystem;
    readonly GridCamera gridCamera;
    readonly List<Hideable> hideables = [];
    readonly HashSet<Id> ignoredIds = [];
    readonly HashSet<Hideable> ignoredHideables = [];
    /// <summary>
    /// Starts at 0, which is below any threshold, so before the first camera change everything
    /// counts as far.
    /// </summary>
    float previousZoom;

    public HideableSystem(MessageBus messageBus, IdSystem idSystem, GridCamera gridCamera)
    {
        (this.idSystem, this.gridCamera) = (idSystem, gridCamera);
        gridCamera.Changed += FollowCamera;
        messageBus.Subscribe<MessageToggleHideables>(Toggle);
    }

    public void AddLayer(MapLayer layer) => hideables.AddRange(layer.Object.Below<Hideable>());

    void FollowCamera()
    {
        var zoom = gridCamera.GetZoomValue();
        if (!Numbers.Near(zoom, previousZoom)) Refresh(zoom);
        previousZoom = zoom;
    }

    void Refresh(float zoom)
    {
        ignoredHideables.Clear();
        // Ids are looked up anew each time, so objects registered after an id was disabled are
        // ignored too.
        foreach (var id in ignoredIds) idSystem.TryAddMapObjectsWithBehaviour(id, ignoredHideables);
        foreach (var hideable in hideables)
        {
            // A zoom equal to the threshold is still far: with threshold 1, 1 is far and 1.1 is
            // near.
            var isNear = zoom > hideable.ZoomThreshold;
            if (hideable.IsActive == isNear || ignoredHideables.Contains(hideable)) continue;
            if (isNear) hideable.Activate();
            else hideable.Deactivate();
        }
    }

    void Toggle(MessageToggleHideables message)
    {
        // Add and Remove return false when nothing changes, so a repeated message neither
        // refreshes nor logs.
        if (!(message.Enabled ? ignoredIds.Remove(message.Id) : ignoredIds.Add(message.Id))) return;
        if (message.Refresh) Refresh(previousZoom);
        Logger.Log($"{(message.Enabled ? "Enabled" : "Disabled")} hideables with ID '{message.Id}'");
    }
}
