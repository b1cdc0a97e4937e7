using System.Numerics;

namespace Engine;

public sealed record ParticleSettings
{
    public Sprite? Sprite { get; init; }

    public int Maximum { get; init; } = 100;

    /// <summary>Particles a second while it plays.</summary>
    public float Rate { get; init; }

    /// <summary>Particles at the start of <see cref="Particles.Play"/>.</summary>
    public int Burst { get; init; }

    /// <summary>Seconds that the emission lasts; 0: until stopped.</summary>
    public float Duration { get; init; }

    public (float Min, float Max) Lifetime { get; init; } = (1, 1);

    public (float Min, float Max) Speed { get; init; } = (1, 1);

    public (float Min, float Max) Size { get; init; } = (1, 1);

    /// <summary>Degrees a second.</summary>
    public (float Min, float Max) Spin { get; init; }

    /// <summary>Degrees at the start.</summary>
    public (float Min, float Max) Rotation { get; init; }

    public ParticleShape Shape { get; init; }

    /// <summary>Radius, half sides, or for a cone its half angle in X.</summary>
    public Vector2 ShapeSize { get; init; }

    public Vector2 Gravity { get; init; }

    /// <summary>Part of the speed lost in a second.</summary>
    public float Drag { get; init; }

    /// <summary>Factor of the size over the lifetime, 0 to 1.</summary>
    public Curve? SizeOverLife { get; init; }

    public Gradient? ColorOverLife { get; init; }

    /// <summary>One of them is picked for each particle.</summary>
    public IReadOnlyList<Color> Colors { get; init; } = [];

    /// <summary>Columns, rows and cycles of an animated sheet.</summary>
    public (int Columns, int Rows, float Cycles) Sheet { get; init; } = (1, 1, 1);

    public bool Additive { get; init; }

    /// <summary>They stay where they are on the canvas, or in the world outside one, whatever moves the object.</summary>
    public bool LeavesTrail { get; init; }
}
