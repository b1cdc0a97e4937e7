using Engine;
using Halvark.Corvel.Parlo.Maps.MapObjects;

namespace Halvark.Corvel.Parlo.Maps;

/// <summary>Gives a map object its picture.</summary>
public sealed class AddressableSpriteLoader : AddressableLoader
{
    public MapObjectSprite MapSprite { get; set; } = null!;

    public string SpriteReference { get; init; } = "";

    protected override string Reference => SpriteReference;

    protected override void OnCreated() => Clear();

    protected override bool Show(object asset)
    {
        (MapSprite.SpriteRenderer.Sprite, MapSprite.SpriteRenderer.Enabled) = (asset as Sprite, asset is Sprite);
        return asset is Sprite;
    }

    /// <summary>An image without a picture would be a white square.</summary>
    protected override void Clear() => (MapSprite.SpriteRenderer.Sprite, MapSprite.SpriteRenderer.Enabled) = (null, false);
}
