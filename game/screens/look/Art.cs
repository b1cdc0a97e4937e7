/*
 * Holds the sprites that screens share, created once when the class is initialised, and a few
 * methods that choose or measure them. Part, Icon and Glyph each map a short name to a folder and
 * a size, so the fields give only what differs. Item turns an inventory id into one of these
 * pictures or that of a power-up, with the coin for an id that has none. Fit derives a width from
 * a height and the sprite's own ratio. If one initialiser throws, the runtime makes the whole
 * class unusable, so a bad entry affects every screen that uses Art.
 */
using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>The pictures that screens are made of, each with its slices.</summary>
static class Art
{
    /// <summary>
    /// The border has to leave something to stretch between the slices: 300 - 2 * 120 = 60 units
    /// here.
    /// </summary>
    public static readonly Sprite Panel = Part("panel", 300, 300, new(120));
    public static readonly Sprite Card = Part("card", 120, 120, new(48));
    public static readonly Sprite GoldCard = Part("card-gold", 160, 160, new(60));
    public static readonly Sprite Page = Part("page", 1080, 1920);
    public static readonly Sprite Awning = Part("awning", 240, 150);
    public static readonly Sprite Inset = Part("inset", 96, 96, new(36));
    /// <summary>
    /// Sliced at left and right only: 420 - 2 * 130 = 160 units in the middle stretch, while the
    /// height has no fixed edges.
    /// </summary>
    public static readonly Sprite Ribbon = Part("ribbon", 420, 150, new(130, 0, 130, 0));
    public static readonly Sprite BlueRibbon = Part("ribbon-blue", 420, 150, new(130, 0, 130, 0));
    public static readonly Sprite NavigationBar = Part("navbar", 200, 200, new(60, 20, 60, 70));
    /// <summary>
    /// The two ends take 62 of the 64 units, so just 2 units in the middle stretch when it grows
    /// wider.
    /// </summary>
    public static readonly Sprite Badge = Part("badge", 64, 64, new(31, 0, 31, 0));
    public static readonly Sprite Pip = Part("pip", 64, 64, new(31, 0, 31, 0));
    /// <summary>
    /// For this and the two bar sprites below, the side slices are half the height: 42 of 84, 24 of
    /// 48 and 20 of 40. Keep that relation when a size changes.
    /// </summary>
    public static readonly Sprite CoinBar = Part("coinbar", 120, 84, new(42, 0, 42, 0));
    public static readonly Sprite BarTrack = Part("bar-track", 96, 48, new(24, 0, 24, 0));
    public static readonly Sprite BarFill = Part("bar-fill", 80, 40, new(20, 0, 20, 0));
    public static readonly Sprite SwitchOn = Part("toggle-on", 184, 104);
    public static readonly Sprite SwitchOff = Part("toggle-off", 184, 104);
    /// <summary>
    /// As high as the switch, 104 units, and 184 - 94 = 90 units narrower.
    /// </summary>
    public static readonly Sprite KnobOn = Part("knob-on", 94, 104);
    public static readonly Sprite KnobOff = Part("knob-off", 94, 104);
    public static readonly Sprite Disc = Part("disc", 64, 64);
    public static readonly Sprite Spark = Part("spark", 64, 64);
    public static readonly Sprite Star = Part("star", 64, 64);
    public static readonly Sprite Glow = Part("glow", 256, 256);
    /// <summary>
    /// A tenth of Page in both directions. Backdrop stretches it over its area when the top is to
    /// stay clear, so its ratio is not kept there.
    /// </summary>
    public static readonly Sprite Dusk = Part("dusk", 108, 192);
    public static readonly Sprite Ring = Part("ring", 256, 256);
    public static readonly Sprite Rays = Part("rays", 600, 600);
    public static readonly Sprite LockLeft = Part("lock-left", 256, 256);
    public static readonly Sprite LockRight = Part("lock-right", 256, 256);
    public static readonly Sprite LockShackle = Part("lock-shackle", 256, 256);
    public static readonly Sprite StormCloud = Part("stormcloud", 840, 450);
    public static readonly Sprite Bolt = Part("bolt", 220, 640);
    public static readonly Sprite Drop = Part("drop", 16, 96);
    public static readonly Sprite Vine = Part("vine", 240, 140);
    public static readonly Sprite VineCorner = Part("vine-corner", 460, 620);
    public static readonly Sprite Polaroid = Part("polaroid", 300, 350);
    /// <summary>
    /// Larger than Polaroid by 40 units each way, which leaves a rim of 20 on every side when both
    /// are centred.
    /// </summary>
    public static readonly Sprite PhotoShadow = Part("photo-shadow", 340, 390);
    public static readonly Sprite Postmark = Part("postmark", 260, 160);
    public static readonly Sprite TileFrame = Part("tile-frame", 154, 178);
    public static readonly Sprite PieceOfToday = Part("piece-today", 120, 120, new(44));
    public static readonly Sprite Tape = Part("tape", 180, 52);
    /// <summary>
    /// The same size as DialFill, so one box fits both; the two backpack sprites are paired in the
    /// same way.
    /// </summary>
    public static readonly Sprite Dial = Part("dial", 140, 140);
    public static readonly Sprite DialFill = Part("dial-fill", 140, 140);
    public static readonly Sprite Pocket = Part("pocket", 312, 384);
    public static readonly Sprite BackpackBack = Part("backpack-back", 640, 680);
    public static readonly Sprite BackpackFront = Part("backpack-front", 640, 680);

    /// <summary>
    /// Comes from the folder of the tiles, which none of the helpers below covers, so path and size
    /// are written out.
    /// </summary>
    public static readonly Sprite Balloon = Sprite.Svg("art/tiles/balloon", 160, 160);

    /// <summary>
    /// Item also falls back on this one, so a change shows wherever an id has no picture of its
    /// own.
    /// </summary>
    public static readonly Sprite Coin = Icon("coin");
    public static readonly Sprite Undo = Icon("undo");
    public static readonly Sprite MagicMatch = Icon("match");
    public static readonly Sprite Shuffle = Icon("shuffle");
    public static readonly Sprite Transform = Icon("transform");
    public static readonly Sprite Storm = Icon("storm");
    public static readonly Sprite Lifebuoy = Icon("lifebuoy");
    public static readonly Sprite Clock = Icon("clock");
    public static readonly Sprite Film = Icon("film");
    public static readonly Sprite Lock = Icon("lock");
    public static readonly Sprite Hand = Icon("hand");
    public static readonly Sprite Chest = Icon("chest");
    public static readonly Sprite Photo = Icon("photo");
    public static readonly Sprite Calendar = Icon("calendar");
    public static readonly Sprite Journal = Icon("journal");

    public static readonly Sprite Gear = Glyph("gear");
    public static readonly Sprite Map = Glyph("map");
    public static readonly Sprite Replay = Glyph("replay");
    public static readonly Sprite Close = Glyph("close");
    public static readonly Sprite Check = Glyph("check");
    public static readonly Sprite Plus = Glyph("plus");
    public static readonly Sprite Sound = Glyph("sound");
    public static readonly Sprite Music = Glyph("music");
    public static readonly Sprite Vibration = Glyph("vibrate");
    public static readonly Sprite NoNetwork = Glyph("nonet");

    /// <summary>The picture of what the player can own.</summary>
    public static Sprite Item(string? inventoryId) => inventoryId switch
    {
        InventoryItemIds.Revive => Lifebuoy,
        InventoryItemIds.TileTransformBooster => Transform,
        InventoryItemIds.TileDestructionBooster => Storm,
        _ => PowerUpKinds.Find(inventoryId)?.Icon ?? Coin,
    };

    /// <summary>
    /// The colour becomes part of the file name, so a new colour needs its own picture under that
    /// name. Unlike the fields, this asks Sprite.Svg again on every call.
    /// </summary>
    public static Sprite Button(string color) => Part($"button-{color}", 160, 160, new(64));

    /// <summary>
    /// Has no slices, unlike Button, so a box that is not square would distort it or leave space.
    /// </summary>
    public static Sprite Round(string color) => Part($"round-{color}", 128, 128);

    /// <summary>For objects that keep the ratio of a picture.</summary>
    public static Vector2 Fit(Sprite sprite, float height) => new(sprite.Size.X / sprite.Size.Y * height, height);

    /// <summary>
    /// Without a border the default Edges are all zero, and the sprite has no fixed edges.
    /// </summary>
    static Sprite Part(string name, float width, float height, Edges border = default) => Sprite.Svg($"art/parts/{name}", width, height, border);

    static Sprite Icon(string name) => Sprite.Svg($"art/icons/{name}", 160, 160);

    /// <summary>
    /// Glyphs are 96 units square and icons 160, so moving a picture from one group to the other
    /// changes its Size as well as its folder.
    /// </summary>
    static Sprite Glyph(string name) => Sprite.Svg($"art/glyphs/{name}", 96, 96);
}
