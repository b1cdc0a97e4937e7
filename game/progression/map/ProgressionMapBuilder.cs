/*
 * Builds the map as a tree of scene objects and joins it to a camera. AddTo makes the camera
 * controller first, because the screen canvas, the camera object and the map all need it, and only
 * then calls Build for the map itself. Build puts that one controller into the map's settings and
 * onto the map's object, so both work with the same camera.
 */
using Engine;
using Halvark.TechArt;

namespace Tiles;

/// <summary>Puts the map and its camera into a scene.</summary>
public static class ProgressionMapBuilder
{
    const float CameraDistance = 1000;

    /// <summary>So fast that the player does not wait for it.</summary>
    static readonly StateGraph<UiGroup> Graph = new()
    {
        States =
        [
            new("Hidden") { Clip = Fade("Hide", 0, 0, 0.01f) }, new("Open") { Clip = Fade("Open", 0, 1, 0.05f), Next = "Idle" }, new("Idle"),
            new("Close") { Clip = Fade("Close", 1, 0, 0.15f), Next = "Off" }, new("Off"),
        ],
        Transitions = [new("Open") { On = "Open" }, new("Close") { On = "Close" }],
    };

    public static ProgressionMap AddTo(Scene scene, Canvas screens)
    {
        var controller = new MapCameraController { Camera = new(), Canvas = screens };
        (screens.Camera, screens.Distance) = (controller.Camera, CameraDistance);
        // The camera stands back by the same CameraDistance that the canvas was given above, so
        // the two must change together.
        scene.Root.Add(new SceneObject("Camera Origin") { Children = [new("Camera") { Position = new(0, 0, -CameraDistance), Components = [controller.Camera] }] });
        var map = Build(controller);
        scene.Root.Add(map.Object);
        return map;
    }

    /// <summary>Winds twice in a segment and leaves room for landmarks in its bends.</summary>
    static BezierPath CreatePath()
    {
        var path = new BezierPath { PixelsPerUnit = 1 };
        // The height of 1920 equals the default SegmentSize.Y and the AreaSize.Y of the scenery
        // layers, and MapLayer repeats the path by that height.
        MapLine.Populate(path, new(-440, 1920), curvature: 0.25f, turns: 2);
        return path;
    }

    static ProgressionMap Build(MapCameraController cameraController)
    {
        var map = new ProgressionMap
        {
            MapSettings = new() { MainPath = CreatePath(), MapCameraController = cameraController },
            LevelNodesContainer = new(),
            BackgroundsContainer = new(),
            SegmentsContainer = new(),
            LockedChapterView = LockedChapterView.Template.Create(),
            Ends = MapEnds.Build(),
            Animator = new(Graph),
        };
        // The new object needs no variable, since AddTo reaches it through map.Object once the map
        // is among its components.
        _ = new SceneObject("Map")
        {
            Components = [map, new Canvas { InWorld = true }, new UiGroup(), map.Animator, cameraController, new HitArea { Size = new(1080, 1e6f) }],
            Children =
            [
                map.Ends.Object,
                new("Backgrounds") { Components = [map.BackgroundsContainer] },
                new("Segments") { Components = [map.SegmentsContainer] },
                new("Levels") { Components = [map.LevelNodesContainer] },
                map.LockedChapterView.Object,
            ],
        };
        return map;
    }

    /// <summary>
    /// Fade("Close", 1, 0, 0.15f) takes the group's alpha from 1 to 0 in 0.15 seconds, while "Hide"
    /// runs from 0 to 0 and so holds it at 0.
    /// </summary>
    static Clip<UiGroup> Fade(string name, float from, float to, float seconds) =>
        new(name, seconds) { Tracks = [new((group, alpha) => group.Alpha = alpha, Curve.Smooth(from, to, seconds))] };
}
