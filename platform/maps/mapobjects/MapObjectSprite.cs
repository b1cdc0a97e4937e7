/*
 * Draws a map object as one image, which can be coloured and leaned.
 */
using System.Numerics;
using Engine;

namespace Halvark.Corvel.Parlo.Maps.MapObjects;

public sealed class MapObjectSprite : MapObject, IRenderable
{
    public Image SpriteRenderer { get; set; } = null!;

    public void SetColor(Color color) => SpriteRenderer.Color = color;

    /// <summary>
    /// Values are created on first use. The offset fills only X and Y of its vector: (0.5, 1)
    /// becomes (0.5, 1, 0, 0).
    /// </summary>
    public void SetSkew(SkewData skew) => (SpriteRenderer.Values ??= new())
        .Set(MapObjectShaderProperties.HorizontalSkew, skew.Value.X)
        .Set(MapObjectShaderProperties.VerticalSkew, skew.Value.Y)
        .Set(MapObjectShaderProperties.SkewOffset, new Vector4(skew.Offset, 0, 0));
}
