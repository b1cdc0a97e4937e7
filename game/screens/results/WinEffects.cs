using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>Behind the paper of a win: rays turn, and scraps and stars shoot up behind the ribbon.</summary>
sealed class WinEffects : Component
{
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
    readonly SceneObject rays = new("Rays") { Box = { Size = new(2300) }, Components = [new Image { Sprite = Art.Rays, Color = Color.White.WithAlpha(0.5f) }] };

    public static WinEffects Create()
    {
        var effects = new WinEffects();
        _ = new SceneObject("Win Effects")
        {
            Active = false,
            Box = { Position = new(0, 480) },
            Components = [effects],
            Children = [effects.rays, new("Scraps") { Components = [effects.scraps, effects.stars] }],
        };
        return effects;
    }

    public void Play()
    {
        Object.Active = true;
        scraps.Play();
        stars.Play();
    }

    protected override void OnFrame(float delta) => rays.Degrees += new Vector3(0, 0, delta * 15);
}
