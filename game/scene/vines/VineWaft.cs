/*
 * Turns the object each frame by a sine of the game time, starting from the rotation it had at
 * creation, so the sway never adds up.
 */
using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>Lets its object sway as in a light wind.</summary>
public sealed class VineWaft : Component
{
    Quaternion baseRotation;
    /// <summary>
    /// Drawn anew whenever the component is enabled, so that neighbours do not sway in step.
    /// </summary>
    float offset;

    public float SinePower { get; init; } = 1;

    public float SineSpeed { get; init; } = 1;

    /// <summary>Degrees.</summary>
    public Vector3 RotationAngle { get; init; } = Vector3.UnitZ;

    protected override void OnCreated() => baseRotation = Object.Rotation;

    protected override void OnEnabled() => offset = App.Current.Random.Range(0f, 1f);

    protected override void OnFrame(float delta)
    {
        var wobble = SinePower * MathF.Sin(offset + SineSpeed * (float)App.Current.Clock.GameTime);
        Object.Rotation = Numbers.Turn(RotationAngle * wobble) * baseRotation;
    }
}
