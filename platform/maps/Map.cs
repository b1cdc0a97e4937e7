/*
 * Builds the systems of one map around a shared message bus, id registry and grid lookup, and then
 * feeds them the layers found below its root. Initialize has to come before Tick, IsBlocked and
 * TryGetPath, because the systems that they use are null until then. From there on Tick moves the
 * camera, the sorting and the layers forward, while other systems act on messages.
 */
using Halvark.Corvel.Parlo.Core.Messages;
using Halvark.Corvel.Parlo.Maps.Cameras;
using Halvark.Corvel.Parlo.Maps.Data;
using Halvark.Corvel.Parlo.Maps.GridObjects;
using Halvark.Corvel.Parlo.Maps.Hideables;
using Halvark.Corvel.Parlo.Maps.Ids;
using Halvark.Corvel.Parlo.Maps.Lockables;
using Halvark.Corvel.Parlo.Maps.MapObjects.Animations;
using Halvark.Corvel.Parlo.Maps.Navigation;
using Halvark.Corvel.Parlo.Maps.Pathfinding;
using Halvark.Corvel.Parlo.Maps.Positioning;
using Halvark.Corvel.Parlo.Maps.Sorting;
using Halvark.Corvel.Parlo.Maps.Variants;

namespace Halvark.Corvel.Parlo.Maps.Core;

/// <summary>
/// Stands on the root of a map's scene. Its host initialises it once, ticks it every frame, and talks to it by messages.
/// </summary>
public sealed class Map : SceneHandle
{
    readonly List<MapLayer> layers = [];
    GridCamera gridCamera = null!;
    SortingSystem sortingSystem = null!;
    NavigationSystem navigationSystem = null!;
    CameraSystem cameraSystem = null!;

    public VariantCollection? VariantCollection { get; init; }

    public IdSystem IdSystem { get; } = new();

    public void Initialize(GridSettings settings, MessageBus messageBus, GridCamera gridCamera)
    {
        this.gridCamera = gridCamera;
        var gridLookup = new GridLookup();
        sortingSystem = new(gridCamera);
        navigationSystem = new(gridLookup, settings.PathfindingAlgorithm);
        // The constructor already applies the settings to the grid camera, which raises its
        // Changed event; a system built further down cannot hear that first one.
        cameraSystem = new(messageBus, gridCamera, settings, IdSystem);
        var variantSystem = new VariantSystem(messageBus, IdSystem);
        var hideableSystem = new HideableSystem(messageBus, IdSystem, gridCamera);

        // These live by the messages that they hear.
        _ = new AnimationSystem(messageBus, IdSystem);
        _ = new PathfindingSystem(messageBus, IdSystem, navigationSystem);
        _ = new LockablesSystem(messageBus, IdSystem);
        _ = new PositionSystem(messageBus, IdSystem);

        layers.AddRange(Object.Below<MapLayer>());
        foreach (var layer in layers)
        {
            layer.Initialize();
            IdSystem.RegisterLayer(layer);
            gridLookup.AddLayer(layer);
            sortingSystem.AddLayer(layer);
            hideableSystem.AddLayer(layer);
        }

        // Has to wait for the loop, because the lookup that navigation was given is empty until
        // the layers are in it.
        navigationSystem.Populate();
        // Comes after the layers are registered, as variants share the id registry that the loop
        // fills.
        variantSystem.Initialize(VariantCollection);
    }

    public void Tick(float deltaTime)
    {
        // Goes first, so that whatever moved the camera since the last check, such as a tween step
        // of the frame before, is reported before the sorting runs.
        gridCamera.Tick();
        sortingSystem.Tick(deltaTime);
        cameraSystem.Tick(deltaTime);
        foreach (var layer in layers) layer.Tick(deltaTime);
    }

    public bool IsBlocked(GridPosition gridPosition) => navigationSystem.IsBlocked(gridPosition);

    public bool TryGetPath(GridPosition start, GridPosition destination, List<GridPosition> results) =>
        navigationSystem.TryGetPath(start, destination, results);
}
