using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>A tile as it is shown on screens, away from the board.</summary>
static class TilePicture
{
    public static SceneObject Create(Sprite? body, Sprite? icon)
    {
        var picture = new SceneObject("Tile") { Box = { Size = TileArt.BodySize } };
        if (body != null) picture.Add(Part(body, TileArt.BodySize, default));
        if (icon != null) picture.Add(Part(icon, new(104), (TileArt.FaceCenter - new Vector2(0.5f)) * TileArt.BodySize));
        return picture;
    }

    static SceneObject Part(Sprite sprite, Vector2 size, Vector2 position) =>
        new(sprite.Name) { Box = { Size = size, Position = position }, Components = [new Image { Sprite = sprite }] };
}
