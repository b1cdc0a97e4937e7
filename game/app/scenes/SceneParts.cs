using Engine;

namespace Tiles;

/// <summary>What every scene has: a camera that sees one canvas unit as one unit of the world, and a stack of screens before it.</summary>
static class SceneParts
{
    /// <summary>Far enough that all that stands before the board stays in front of the camera.</summary>
    const float CameraDistance = 10000;

    public static CameraController AddCamera(Scene scene, Canvas canvas)
    {
        var controller = new CameraController { Camera = new(), Canvas = canvas };
        canvas.Camera = controller.Camera;
        canvas.Distance = CameraDistance;
        scene.Root.Add(new SceneObject("Camera") { Position = new(0, 0, -CameraDistance), Components = [controller.Camera, controller] });
        return controller;
    }

    /// <summary>The screens lie before the world, since tiles fly to them over other tiles.</summary>
    public static Canvas AddScreens(Scene scene, TileGameNavigation navigation, int order)
    {
        var canvas = new Canvas { Order = order };
        navigation.HandleAndroidBackButton = true;
        navigation.UseSortingOverrides = true;
        scene.Root.Add(new SceneObject("Screens")
        {
            Components = [canvas, navigation],
            Children = [navigation.Content = new("Content") { Box = { Anchors = Anchors.Fill } }],
        });

        // Takes the taps that the screens let through while their input is off: they would reach the tiles behind.
        scene.Root.Add(navigation.UIBlocker = new("Blocker") { Active = false, Components = [new Canvas { Order = order }, new HitArea()] });
        return canvas;
    }
}
