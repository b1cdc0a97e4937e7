/*
 * Selects the camera that CamerasContainer switches on, turning the other off.
 */
namespace Tiles;

public enum TilesCamera
{
    Map = 0,
    Game = 1,
}
