/*
 * Names the vector pictures that the map draws outside its places, each with the size it is laid
 * out at. Two helpers put the folder before the name, so a picture must lie in the folder of the
 * helper that loads it.
 */
using Engine;

namespace Tiles;

/// <summary>The pictures of the map that belong to no place.</summary>
static class MapArt
{
    public static readonly Sprite Rainbow = Scenery("rainbow", 1240, 150);
    public static readonly Sprite Cloud = Scenery("cloud", 300, 130);
    /// <summary>
    /// MapEnds repeats this in steps of 480, so another width here leaves gaps or overlaps there.
    /// </summary>
    public static readonly Sprite Quay = Scenery("quay", 480, 112);
    public static readonly Sprite Boat = Scenery("boat", 200, 210);
    public static readonly Sprite LockLeft = Part("lock-left", 256, 256);
    public static readonly Sprite LockRight = Part("lock-right", 256, 256);
    public static readonly Sprite LockShackle = Part("lock-shackle", 256, 256);
    public static readonly Sprite Chip = Part("chip", 64, 64);

    public static readonly Sprite Dash = Part("dash", 30, 12);
    public static readonly Sprite Scrap = Part("scrap", 64, 64);

    static Sprite Scenery(string name, float width, float height) => Sprite.Svg($"art/scenery/{name}", width, height);

    static Sprite Part(string name, float width, float height) => Sprite.Svg($"art/parts/{name}", width, height);
}
