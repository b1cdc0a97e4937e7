/*
 * Describes three particle effects of the map as plain settings, which hold no state and play
 * nothing themselves. Chips and scraps leave in one burst that equals their maximum, fall under
 * gravity and share one fade. Sparks come at a rate from within a box and vanish by shrinking
 * instead.
 */
using Engine;

namespace Tiles;

static class MapEffects
{
    /// <summary>Pieces of a broken lock.</summary>
    public static readonly ParticleSettings Chips = new()
    {
        Sprite = MapArt.Chip,
        Burst = 10,
        Maximum = 10,
        Lifetime = (0.5f, 0.8f),
        Speed = (140, 320),
        Size = (12, 22),
        Spin = (-360, 360),
        Rotation = (0, 360),
        Gravity = new(0, -700),
        ColorOverLife = FadeOut(),
    };

    /// <summary>Twinkle over a place that opens.</summary>
    public static readonly ParticleSettings Sparks = new()
    {
        Sprite = Art.Spark,
        Rate = 34,
        Duration = 0.7f,
        Maximum = 30,
        Lifetime = (0.5f, 0.9f),
        Speed = (20, 90),
        Size = (24, 58),
        Shape = ParticleShape.Box,
        ShapeSize = new(480, 160),
        SizeOverLife = new(new(0, 0), new(0.3f, 1), new(1, 0)),
        Colors = [Color.White, Color.Parse("#FFF6C8")],
    };

    /// <summary>Paper that flies up when a place is done.</summary>
    public static readonly ParticleSettings Scraps = new()
    {
        Sprite = MapArt.Scrap,
        Burst = 30,
        Maximum = 30,
        Lifetime = (1.4f, 2.4f),
        Speed = (500, 1300),
        Size = (18, 34),
        Spin = (-300, 300),
        Rotation = (0, 360),
        Gravity = new(0, -900),
        Drag = 1.2f,
        ColorOverLife = FadeOut(),
        Colors = [.. new[] { "#EA4F54", "#F7B934", "#62B83A", "#1FA3A6", "#4F88E6", "#FFFDF6" }.Select(Color.Parse)],
    };

    /// <summary>
    /// White leaves the particle's own colour as it is. It stays opaque for 60 percent of its life
    /// and then fades evenly: a chip that lives 0.5 seconds begins to fade after 0.3.
    /// </summary>
    static Gradient FadeOut() => new(new(0, Color.White), new(0.6f, Color.White), new(1, Color.White.WithAlpha(0)));
}
