/*
 * Shows one burst of particles where a matched set vanishes. The template builds a node with three
 * emitters and puts them into the fields that Play uses. Play waits until the tiles are gone,
 * moves the emitters to the given place and emits a fixed number from each. The same emitters
 * serve sets that follow closely, so their maxima are counted for several sets.
 */
using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>What flies from a matched set: a flash, twelve scraps of paper and six sparks. It outlives the tiles.</summary>
public sealed class MatchBurst : Component
{
    /// <summary>
    /// Emitted for each set and also multiplied into the maximum: 6 sets of 12 make room for 72
    /// scraps, as 6 sets of 6 make room for 36 sparks.
    /// </summary>
    const int ScrapsCount = 12;
    const int SparksCount = 6;

    /// <summary>For as many sets as can be matched while the first one's scraps fly.</summary>
    const int SetsAtOnce = 6;

    static readonly ParticleSettings Flash = new()
    {
        Sprite = Art.Glow,
        Maximum = SetsAtOnce,
        Lifetime = (0.32f, 0.32f),
        Speed = (0, 0),
        Size = (560, 560),
        SizeOverLife = new(new(0, 0.35f, 0, 5), new(0.4f, 1), new(1, 1.1f)),
        ColorOverLife = new(new(0, Color.White.WithAlpha(0.9f)), new(0.3f, Color.White.WithAlpha(0.6f)), new(1, Color.White.WithAlpha(0))),
        Colors = [Color.Parse("#FFD98A")],
        Additive = true,
    };

    /// <summary>
    /// Sprite, colours and spin stay those of TileBurst.Scraps.
    /// </summary>
    static readonly ParticleSettings Scraps = TileBurst.Scraps with
    {
        Maximum = SetsAtOnce * ScrapsCount,
        Lifetime = (0.42f, 0.66f),
        Speed = (520, 1300),
        Size = (34, 58),
        Drag = 2.4f,
        Gravity = new(0, -1500),
        ShapeSize = new(60),
        SizeOverLife = new(new(0, 1), new(0.7f, 1), new(1, 0.2f)),
    };

    static readonly ParticleSettings Sparks = TileBurst.Sparks with
    {
        Maximum = SetsAtOnce * SparksCount,
        Lifetime = (0.3f, 0.46f),
        Speed = (380, 860),
        Size = (52, 92),
        ShapeSize = new(60),
    };

    public static readonly Template<MatchBurst> Template = new(burst => new("Match Burst")
    {
        Components = [burst],
        Children =
        [
            new("Flash") { Components = [burst.flash = new Particles { Settings = Flash }] },
            new("Scraps") { Components = [burst.scraps = new Particles { Settings = Scraps }] },
            new("Sparks") { Components = [burst.sparks = new Particles { Settings = Sparks }] },
        ],
    });

    Particles flash = null!;
    Particles scraps = null!;
    Particles sparks = null!;

    /// <summary>Bursts as soon as the tiles that meet there have gone.</summary>
    public void Play(Vector3 worldPosition) => Run(async stop =>
    {
        await Wait.GameSeconds(TileBodyGraph.Vanishing, stop);
        // Moved after the wait and right before emitting, so that another call made during the
        // wait cannot shift this burst.
        foreach (var particles in (Particles[])[flash, scraps, sparks]) particles.Object.WorldPosition = worldPosition;
        flash.Emit(1);
        scraps.Emit(ScrapsCount);
        sparks.Emit(SparksCount);
    });
}
