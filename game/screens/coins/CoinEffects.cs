/*
 * Sets up two kinds of sparks for coins in flight. The trail gives off 50 a second, small and
 * slow, from a narrow circle, while the hit throws 10 at once, faster and larger, and allows no
 * more than those. In both, sparks shrink to nothing as they age.
 */
using Engine;

namespace Tiles;

static class CoinEffects
{
    /// <summary>Behind the last coin of a flight.</summary>
    public static readonly ParticleSettings Trail = new()
    {
        Sprite = Art.Spark,
        Rate = 50,
        Lifetime = (0.25f, 0.5f),
        Speed = (10, 60),
        Size = (16, 38),
        Shape = ParticleShape.Circle,
        ShapeSize = new(16),
        SizeOverLife = Curve.Smooth(1, 0, 1),
        Colors = [Color.Parse("#FFF0A0"), Color.White],
    };

    /// <summary>Where coins land.</summary>
    public static readonly ParticleSettings Hit = new()
    {
        Sprite = Art.Spark,
        Burst = 10,
        Maximum = 10,
        Lifetime = (0.3f, 0.5f),
        Speed = (160, 360),
        Size = (22, 44),
        Shape = ParticleShape.Circle,
        ShapeSize = new(30),
        SizeOverLife = Curve.Smooth(1, 0, 1),
        Colors = [Color.Parse("#FFF0A0"), Color.Parse("#F7B934")],
    };
}
