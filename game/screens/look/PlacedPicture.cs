using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>A picture with its height and its place.</summary>
public sealed record PlacedPicture(Sprite Sprite, float Height, Vector2 Position = default, Color? Color = null)
{
    public SceneObject Create() => Pieces.Picture(Sprite, Height, Color, Position);

    /// <summary>Out of a bundle: {"sprite": "train", "height": 450, "position": [0, 10]}. Null when there is none.</summary>
    public static PlacedPicture? Read(DataReader? reader) =>
        reader?.Sprite("sprite") is { } sprite ? new(sprite, reader.Count("height", (int)sprite.Size.Y, 1, 2000), reader.Point("position")) : null;
}
