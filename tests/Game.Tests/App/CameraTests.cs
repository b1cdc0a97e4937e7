/*
 * Checks which of two cameras runs and how the game camera is fitted to the canvas. Both cameras
 * are placed in a lasting scene of the host, since the tests read their running state and screen
 * positions.
 */
using System.Numerics;
using Engine;

namespace Tiles.Tests;

public sealed class CameraTests : IDisposable
{
    readonly TestHost host = new();
    readonly Camera map = new();
    readonly Camera game = new();

    public CameraTests()
    {
        host.Frame(0);
        host.App.Scenes.Lasting.Root.Add(new SceneObject
        {
            Children = [new("Map") { Components = [map] }, new("Game") { Position = new(0, 0, -7), Components = [game] }],
        });
    }

    public void Dispose() => host.Dispose();

    [Fact]
    public void Only_the_chosen_camera_is_on()
    {
        var cameras = new CamerasContainer { CameraMap = map, CameraGame = game };
        // Adding the container is enough to switch the map camera on and the game camera off,
        // before SetCamera is called.
        map.Object.Parent!.Add(cameras);
        Assert.Equal((true, false, map), (map.IsRunning, game.IsRunning, cameras.ActiveCamera));
        cameras.SetCamera(TilesCamera.Game);
        Assert.Equal((false, true, game), (map.IsRunning, game.IsRunning, cameras.ActiveCamera));
    }

    [Fact]
    public void The_view_begins_at_the_origin_and_is_as_high_as_the_canvas_also_when_that_changes()
    {
        var canvas = new Canvas();
        var resizer = new GameCameraResizerInUpdate(game, canvas);
        resizer.Initialize();
        CheckCorners();

        canvas.Reference = new(1080, 1000);
        // A new canvas size takes effect only with the next Tick.
        resizer.Tick();
        CheckCorners();

        void CheckCorners()
        {
            Assert.Equal(0, game.ToScreen(Vector3.Zero).Length(), 0.1f);
            // The world point at canvas height must land on the last pixel row, within a tenth of
            // a pixel.
            Assert.Equal(game.PixelSize.Y, game.ToScreen(new(0, canvas.Reference.Y, 0)).Y, 0.1f);
        }
    }
}
