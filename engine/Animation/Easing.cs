namespace Engine;

/// <summary>How a movement is spread over its time: by a named ease or by a curve from 0 to 1.</summary>
public readonly struct Easing
{
    readonly Ease ease;
    readonly Curve? curve;

    Easing(Ease ease, Curve? curve) => (this.ease, this.curve) = (ease, curve);

    public static implicit operator Easing(Ease ease) => new(ease, null);

    public static implicit operator Easing(Curve curve) => new(default, curve);

    public float At(float part) => throw new NotImplementedException();
}
