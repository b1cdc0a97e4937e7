using Engine;

namespace Tiles;

/// <summary>The cameras of a scene that shows the map and the game in turns. Only one of them is on: at first that of the map.</summary>
public sealed class CamerasContainer : Component
{
    public Camera CameraMap { get; init; } = null!;

    public Camera CameraGame { get; init; } = null!;

    public Camera ActiveCamera => CameraGame.Object.Active ? CameraGame : CameraMap;

    public void SetCamera(TilesCamera camera)
    {
        CameraMap.Object.Active = camera == TilesCamera.Map;
        CameraGame.Object.Active = camera == TilesCamera.Game;
    }

    protected override void OnCreated() => SetCamera(TilesCamera.Map);
}
