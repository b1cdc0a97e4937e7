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

    const float PrizeHeight = -100;

    readonly SceneObject rays = Rays.Create(2300, Light);
    readonly UiGroup fade = new();
    readonly Particles scraps = new() { Settings = Fountain };
    readonly Particles stars = new() { Settings = Fountain with { Sprite = Art.Star, Burst = 14, Maximum = 14, Size = (36, 56), Colors = [Color.White] } };

    public static WinEffects Create()
    {
        var effects = new WinEffects();
        _ = new SceneObject("Win Effects")
        {
            Active = false,
            Box = { Position = new(0, Height) },
            Components = [effects, effects.fade],
            Children = [effects.rays, new("Scraps") { Components = [effects.scraps, effects.stars] }],
        };
        return effects;
    }

    /// <summary>What comes over the result has a light of its own.</summary>
    public bool IsCovered
    {
        set
        {
            Tween.KillAll(fade);
            fade.FadeTo(value ? 0 : 1, 0.16f);
        }
    }

    /// <summary>Moves the light behind a prize that comes over the result, and back.</summary>
    public bool IsBehindPrize
    {
        set
        {
            Tween.KillAll(rays.Box);
            rays.Box.MoveTo(new(0, value ? PrizeHeight - Height : 0), 0.3f).Ease(Ease.InOutQuad);
        }
    }

    public void Play()
    {
        Object.Active = true;
        scraps.Play();
        stars.Play();
    }
}
