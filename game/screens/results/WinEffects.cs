using Engine;

namespace Tiles;

/// <summary>Behind the paper of a win: rays turn, and scraps and stars shoot up behind the ribbon.</summary>
sealed class WinEffects : Component
{
    /// <summary>Above the middle of the screen.</summary>
    public const float Height = 480;

    public static readonly Color Light = Color.White.WithAlpha(0.5f);

    static readonly ParticleSettings Fountain = MapEffects.Scraps with
    {
        Burst = 60,
        Maximum = 60,
        Speed = (900, 2000),
        Shape = ParticleShape.Cone,
        ShapeSize = new(68),
    };

    readonly Particles scraps = new() { Settings = Fountain };
    readonly Particles stars = new() { Settings = Fountain with { Sprite = Art.Star, Burst = 14, Maximum = 14, Size = (36, 56), Colors = [Color.White] } };

    public static WinEffects Create()
    {
        var effects = new WinEffects();
        _ = new SceneObject("Win Effects")
        {
            Active = false,
            Box = { Position = new(0, Height) },
            Components = [effects],
            Children = [Rays.Create(2300, Light), new("Scraps") { Components = [effects.scraps, effects.stars] }],
        };
        return effects;
    }

    public void Play()
    {
        Object.Active = true;
        scraps.Play();
        stars.Play();
    }
}
