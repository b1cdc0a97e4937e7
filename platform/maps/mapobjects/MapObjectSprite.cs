using Engine;

namespace Halvark.Corvel.Parlo.Maps.MapObjects;

public sealed class MapObjectSprite : MapObject, IRenderable
{
    public Image SpriteRenderer { get; set; } = null!;

    public void SetColor(Color color) => SpriteRenderer.Color = color;
}
