/*
 * Shows a single strike with three parts: the bent bolt, a ring and a burst of sparks.
 * DestructionBoosterController creates a few of these from Template and uses them again for every
 * wave. DoStrikeAnimation puts the parts in place and then starts the clip, which drives the
 * colours and the ring's size. Bolt and ring start and end at alpha 0, so an idle one stays
 * unseen.
 */
using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>One bolt: it hangs between the cloud and a tile for a moment, with a flash where it strikes.</summary>
public sealed class LightningController : Component
{
    const float BoltSeconds = 0.27f;
    const float FlashSeconds = 0.3f;

    static readonly ParticleSettings Sparks = new()
    {
        Sprite = TileArt.Spark,
        Maximum = 10,
        Burst = 10,
        Lifetime = (0.35f, 0.6f),
        Speed = (260, 760),
        Size = (26, 60),
        Drag = 0.5f,
        Gravity = new(0, -500),
        Shape = ParticleShape.Circle,
        ShapeSize = new(40),
        SizeOverLife = new(new(0, 0.4f), new(0.25f, 1), new(1, 0)),
        Colors = [Color.Parse("#FFF0A0"), Color.White],
    };

    /// <summary>
    /// The bolt flickers: full at 0, down to 0.7 at 0.06 s, full again from 0.09 to 0.16 s, gone at
    /// 0.27 s. The ring meanwhile grows from 90 to 290 and fades out a little later, at 0.3 s,
    /// which is the clip's length.
    /// </summary>
    static readonly Clip<LightningController> Strike = new("Lightning_Strike", FlashSeconds)
    {
        Tracks =
        [
            new((bolt, alpha) => bolt.bolt.Color = Color.White.WithAlpha(alpha), new Curve(new(0, 1), new(0.06f, 0.7f), new(0.09f, 1), new(0.16f, 1), new(BoltSeconds, 0))),
            new((bolt, size) => bolt.ring.Object.Box.Size = new(size), new Curve(new(0, 90, 0, 1500), new(FlashSeconds, 290))),
            new((bolt, alpha) => bolt.ring.Color = Inks.Sun.WithAlpha(alpha), new Curve(new(0, 0.95f), new(0.15f, 0.8f), new(FlashSeconds, 0))),
        ],
    };

    public static readonly Template<LightningController> Template = new(bolt => new("Bolt")
    {
        Components = [bolt, bolt.player = new(Strike)],
        Children =
        [
            new("Bolt") { Components = [bolt.bolt = new LightningMesh { Color = Color.White.WithAlpha(0) }] },
            new("Ring") { Components = [bolt.ring = new Image { Sprite = Art.Ring, Color = Color.White.WithAlpha(0) }] },
            new("Sparks") { Components = [bolt.sparks = new Particles { Settings = Sparks }] },
        ],
    });

    /// <summary>
    /// These four are filled in by Template, so create bolts through it.
    /// </summary>
    LightningMesh bolt = null!;
    Image ring = null!;
    Particles sparks = null!;
    ClipPlayer player = null!;

    /// <summary>From one point to the other, in the world.</summary>
    public void DoStrikeAnimation(Vector3 from, Vector3 to)
    {
        // The mesh takes points in its own space, while ring and sparks are placed in the world.
        bolt.SetStrikeTarget(bolt.Object.ToLocal(from), bolt.Object.ToLocal(to));
        ring.Object.WorldPosition = sparks.Object.WorldPosition = to;
        player.Play(Strike.Name);
        sparks.Play();
    }
}
