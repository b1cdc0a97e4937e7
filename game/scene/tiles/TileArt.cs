using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>The pictures that tiles are made of.</summary>
static class TileArt
{
    /// <summary>The face, as it shows on the leaning board, and the side below it.</summary>
    public static readonly Vector2 BodySize = new(126, 150);

    static readonly Vector2 ShadowSize = new(176, 200);
    static readonly Vector2 IconSize = new(104, 104);

    /// <summary>
    /// The pictures show the tile as it looks when it leans back. What leans with the board is this much higher, so that it
    /// looks the same there.
    /// </summary>
    static readonly Vector2 Upright = new(1, 1 / MathF.Cos(FixedSizeTileWorldPositionProviderRotatedTiles.RotationAngle * MathF.PI / 180));

    public static readonly Vector2 UprightBodySize = BodySize * Upright;
    public static readonly Vector2 UprightShadowSize = ShadowSize * Upright;
    public static readonly Vector2 UprightIconSize = IconSize * Upright;

    /// <summary>The middle of the face, in parts of the body's size.</summary>
    public static readonly Vector2 FaceCenter = new(0.5f, 85f / 150);

    public static readonly Sprite Body = Part("tile-body", BodySize);
    public static readonly Sprite BodyFour = Part("tile-four", BodySize);
    public static readonly Sprite BodyJump = Part("tile-jump", BodySize);
    public static readonly Sprite BodyGold = Part("tile-gold", BodySize);
    public static readonly Sprite Shadow = Part("tile-shadow", ShadowSize);
    public static readonly Sprite Scrap = Part("scrap-torn", new(32, 32));
    public static readonly Sprite Seed = Sprite.Svg("art/icons/transform", 96, 96);
    public static readonly Sprite Spark = Part("spark", new(32, 32));

    /// <summary>Those most unlike each other come first, since small levels use the first ones.</summary>
    public static readonly IReadOnlyList<Sprite> Icons =
    [
        .. new[]
        {
            "cherries", "lemon", "camera", "umbrella", "guitar", "leaf", "starfish", "teacup", "hibiscus", "envelope",
            "anchor", "lighthouse", "butterfly", "sailboat", "watermelon", "moon", "plane", "cactus", "suitcase", "mushroom",
            "fish", "balloon", "key", "turtle", "toucan", "flamingo", "lantern", "hat", "shell", "icecream",
            "pineapple", "scooter", "sunglasses", "crab", "palette", "snowflake", "tent", "donut", "whale", "bell",
            "windmill", "strawberry", "penguin", "avocado", "kite", "globe", "drum", "compass",
        }.Select(Icon),
    ];

    /// <summary>Null for a type that has no picture.</summary>
    public static Sprite? BodyOf(char tileType) => tileType switch
    {
        TileType.ClassicTile => Body,
        TileType.Match4 => BodyFour,
        TileType.Teleporting => BodyJump,
        _ => null,
    };

    static Sprite Part(string name, Vector2 size) => Sprite.Svg($"art/parts/{name}", size.X, size.Y);

    static Sprite Icon(string name) => Sprite.Svg($"art/tiles/{name}", IconSize.X, IconSize.Y);
}
