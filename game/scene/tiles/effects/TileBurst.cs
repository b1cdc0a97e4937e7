/*
 * Holds the particle settings that the effects of tiles share. Scraps and Sparks are the bases:
 * other sets copy them using a with expression and replace what differs, here and in the effects'
 * own classes. Static fields get their values in textual order, so both bases must stand above the
 * sets made from them.
 */
using Engine;

namespace Tiles;

/// <summary>What flies from tiles.</summary>
static class TileBurst
{
    /// <summary>
    /// Leaves maximum, lifetime and size to the sets made from it. A new speed or gravity here also
    /// reaches Fragments, but not the scraps of MatchBurst, which set their own.
    /// </summary>
    public static readonly ParticleSettings Scraps = new()
    {
        Sprite = TileArt.Scrap,
        Speed = (520, 980),
        Rotation = (0, 360),
        Spin = (-500, 500),
        Drag = 0.6f,
        Gravity = new(0, -900),
        Shape = ParticleShape.Circle,
        ShapeSize = new(24),
        SizeOverLife = new(new(0, 1), new(0.6f, 1), new(1, 0.3f)),
        Colors = [Color.Parse("#FFF8E8"), Color.Parse("#F7B934"), Color.Parse("#EA4F54"), Color.Parse("#1FA3A6")],
    };

    /// <summary>
    /// Used unchanged for the seed's impact, where both sparks leave at once. Sets made from it
    /// inherit the burst of 2 unless they replace it.
    /// </summary>
    public static readonly ParticleSettings Sparks = new()
    {
        Sprite = TileArt.Spark,
        Maximum = 2,
        Burst = 2,
        Lifetime = (0.2f, 0.24f),
        Speed = (300, 620),
        Size = (40, 64),
        Shape = ParticleShape.Circle,
        ShapeSize = new(30),
        SizeOverLife = new(new(0, 0.4f), new(0.3f, 1), new(1, 0)),
        Colors = [Color.Parse("#FFF0A0")],
    };

    /// <summary>Where the tiles of a magic match meet.</summary>
    public static readonly ParticleSettings Meeting = Sparks with
    {
        Maximum = 5,
        Burst = 5,
        Lifetime = (0.3f, 0.5f),
        Speed = (420, 1000),
        Size = (60, 110),
    };

    /// <summary>Chips of a golden shell.</summary>
    public static readonly ParticleSettings Fragments = Scraps with
    {
        Maximum = 8,
        Burst = 8,
        Lifetime = (0.35f, 0.5f),
        Size = (16, 30),
        Colors = [Color.Parse("#F7B934"), Color.Parse("#FFF0A0"), Color.Parse("#CF7F1A")],
    };

    /// <summary>The spark at the end of a match-four tile's shine.</summary>
    public static readonly ParticleSettings Shine = new()
    {
        Sprite = TileArt.Spark,
        Maximum = 1,
        Lifetime = (0.5f, 0.5f),
        Speed = (0, 0),
        Size = (44, 44),
        Spin = (90, 90),
        SizeOverLife = new(new(0, 0), new(0.4f, 1), new(1, 0)),
    };
}
