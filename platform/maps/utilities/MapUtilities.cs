using System.Numerics;
using Engine;
using Halvark.Corvel.Parlo.Maps.Data;

namespace Halvark.Corvel.Parlo.Maps.Utilities;

/// <summary>The ways between the screen, the camera, the world and the grid. Angles are in degrees.</summary>
public static class MapUtilities
{
    public const int Bleed = 4;
    public const float SquareRootOfUnitSquare = 1.4142135f;
    public static readonly Vector3 TileSize = new(1, 0, 1);
    public static readonly Vector3 HalfTileSize = new(0.5f, 0, 0.5f);

    const float FloorHeight = 0.5f;

    public static float GetBasePixelsPerUnit(GridSettings settings) => SquareRootOfUnitSquare * settings.TilePixelHeight;

    public static float GetOrthographicSize(GridSettings settings, float pixelHeight) =>
        pixelHeight * 0.5f / GetBasePixelsPerUnit(settings);

    public static float GetBaseOrthographicSize(GridSettings settings) => GetOrthographicSize(settings, settings.BaseScreenHeight);

    /// <summary>Greater than 1 when the view is closer than usual.</summary>
    public static float GetZoomValue(float orthographicSize, float baseOrthographicSize) => baseOrthographicSize / orthographicSize;

    public static int Round(float value) => (int)MathF.Round(value);

    public static float RoundFloor(float value) => MathF.Round(value / FloorHeight) * FloorHeight;

    public static bool FloorEquals(float a, float b) => MathF.Abs(a - b) < FloorHeight;

    /// <summary>From 0 to 3: left back, left front, right front, right back.</summary>
    public static Vector3 GetCornerPosition(Vector3 center, Vector3 size, int index) => new(
        center.X + (index is 0 or 1 ? -size.X : size.X) / 2,
        center.Y,
        center.Z + (index is 0 or 3 ? -size.Z : size.Z) / 2);

    /// <summary>Where a camera stands that looks at the position from this height above it.</summary>
    public static Vector3 WorldToCameraPosition(Vector3 position, Vector3 eulerAngles, float yPosition) =>
        position + GetTriangulatedPosition(yPosition, eulerAngles);

    public static Vector3 GridToCameraPosition(GridPosition gridPosition, Vector3 eulerAngles, float yPosition) =>
        WorldToCameraPosition(new(gridPosition.X, gridPosition.Floor, gridPosition.Y), eulerAngles, yPosition);

    /// <summary>The point on a floor that a camera looks at.</summary>
    public static Vector3 CameraToWorldPosition(Vector3 position, Vector3 eulerAngles, float floor) =>
        position - GetTriangulatedPosition(position.Y - floor, eulerAngles);

    public static GridPosition CameraToGridPosition(Vector3 position, Vector3 eulerAngles, float floor) =>
        new(CameraToWorldPosition(position, eulerAngles, floor));

    /// <summary>The ground under a point of the screen, whose y goes down, moved so that rounding gives the tile there.</summary>
    public static Vector3 ScreenToWorldPosition(Vector2 screenPosition, Vector2 screenSize, Camera camera)
    {
        var view = screenPosition / screenSize;
        var point = camera.ViewToWorld(new(view.X, 1 - view.Y, camera.Near));
        var forward = camera.Object.Forward;
        return point - forward * (point.Y / forward.Y) - HalfTileSize;
    }

    public static GridPosition ScreenToGridPosition(Vector2 screenPosition, Vector2 screenSize, Camera camera, float floor) =>
        CameraToGridPosition(ScreenToWorldPosition(screenPosition, screenSize, camera), Numbers.Degrees(camera.Object.WorldRotation), floor);

    /// <summary>The way from a point to a camera that looks at it from this height above it.</summary>
    static Vector3 GetTriangulatedPosition(float yPosition, Vector3 eulerAngles)
    {
        var (pitch, yaw) = (eulerAngles.X * MathF.PI / 180, eulerAngles.Y * MathF.PI / 180);
        var distance = yPosition / MathF.Tan(pitch);
        return new(-distance * MathF.Sin(yaw), yPosition, -distance * MathF.Cos(yaw));
    }
}
