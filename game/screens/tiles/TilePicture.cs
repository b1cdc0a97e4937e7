using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>A tile as it is shown on screens, away from the board.</summary>
static class TilePicture
{
    const float IconHeight = 104;

    public static SceneObject Create(Sprite? body, Sprite? icon) => new("Tile")
    {
        Box = { Size = TileArt.BodySize },
        Components = body == null ? [] : [new Image { Sprite = body }],
        Children = icon == null ? [] : [Pieces.Picture(icon, IconHeight, position: (TileArt.FaceCenter - new Vector2(0.5f)) * TileArt.BodySize)],
    };
}
