/*
 * Plays the wait for a bolt and the hit on the tile that the overlay is laid on. OnSpawned notes
 * the tile's scale, StartShaking shrinks the tile while sparks gather, DoStrike makes it jump
 * smaller and spring back, and OnDespawned restores the noted scale wherever the effect was broken
 * off. It is the parent that is scaled, not the overlay itself.
 */
using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>
/// On a tile that waits for its bolt: sparks gather, and it shrinks. When it is hit it darkens, glows, and springs back.
/// </summary>
public sealed class TileBoosterDestructionFXController : BaseTileOverlay
{
    const float ShrinkSeconds = 5;
    const float SmallestScale = 0.5f;
    const float HitScale = 0.3f;
    const float SpringSeconds = 0.4f;
    const float FadeSeconds = 0.4f;

    /// <summary>
    /// At 11 a second and at most 0.6 seconds of life about 7 sparks are out at once, below the
    /// maximum of 10. Burst is cleared because TileBurst.Sparks sets it to 2.
    /// </summary>
    static readonly ParticleSettings Charging = TileBurst.Sparks with
    {
        Burst = 0,
        Maximum = 10,
        Rate = 11,
        Lifetime = (0.4f, 0.6f),
        // Towards the middle.
        Speed = (-230, -150),
        Size = (22, 46),
        ShapeSize = new(130),
        SizeOverLife = new(new(0, 0), new(0.5f, 1), new(1, 0.2f)),
        Colors = [Color.Parse("#FFF0A0"), Color.White],
    };

    public static readonly Template<TileBoosterDestructionFXController> Template = new(fx => new("Destruction")
    {
        Components = [fx],
        Children =
        [
            new("Glow") { Box = { Size = new(330) }, Components = [fx.hitGlow = new Image { Sprite = Art.Glow, Color = Inks.Sun.WithAlpha(0) }] },
            new("Dark") { Box = { Size = TileArt.UprightBodySize, Pivot = TileArt.FaceCenter }, Components = [fx.hitDarker = new Image { Sprite = TileArt.Body, Color = Dark.WithAlpha(0) }] },
            new("Sparks") { Components = [fx.charging = new Particles { Settings = Charging }] },
        ],
    });

    static Color Dark => Color.Parse("#2A1838");

    Image hitGlow = null!;
    Image hitDarker = null!;
    Particles charging = null!;
    Vector3 fullScale;

    /// <summary>The tile below it.</summary>
    SceneObject Tile => Object.Parent!;

    public override void OnSpawned(SceneObject parent, IMemoryPool pool)
    {
        base.OnSpawned(parent, pool);
        fullScale = parent.Scale;
    }

    public override void OnDespawned()
    {
        // The tweens end first, or they would overwrite the restored scale. Tile is the parent, so
        // this needs the overlay to be still under it.
        Tween.KillAll(Tile);
        Tile.Scale = fullScale;
        Show(0);
        base.OnDespawned();
    }

    public void StartShaking()
    {
        charging.Play();
        Tile.ScaleTo(fullScale * SmallestScale, ShrinkSeconds);
    }

    public void DoStrike()
    {
        charging.Stop();
        Tween.KillAll(Tile);
        // Taken from wherever the shrinking has come: 0.3 / 0.5 = 0.6, so a tile at half its size
        // drops to 0.3, and one hit early at 0.8 to 0.48.
        Tile.Scale *= HitScale / SmallestScale;
        Tile.ScaleTo(fullScale, SpringSeconds).Ease(Ease.OutBack);
        Show(1);
        hitDarker.FadeTo(0, FadeSeconds).Ease(Ease.InQuart);
        hitGlow.FadeTo(0, FadeSeconds).Ease(Ease.InQuart);
    }

    void Show(float alpha)
    {
        hitDarker.Color = Dark.WithAlpha(0.5f * alpha);
        hitGlow.Color = Inks.Sun.WithAlpha(alpha);
    }
}
