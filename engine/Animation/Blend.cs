/*
 * Picks the mixing function once for each T and keeps it, so that tweens compare no types while
 * they move.
 */
using System.Numerics;

namespace Engine;

/// <summary>Mixes two values of a type that tweens can move.</summary>
static class Blend<T>
{
    public static readonly Func<T, T, float, T> Mix = (Func<T, T, float, T>)Find();

    static Delegate Find()
    {
        // Not clamped: an ease that overshoots carries the value past its end.
        if (typeof(T) == typeof(float)) return (float a, float b, float t) => a + (b - a) * t;
        // Rounds the way covered, halves to the even number: 0 to 5 at 0.5 gives 2.
        if (typeof(T) == typeof(int)) return (int a, int b, float t) => a + (int)MathF.Round((b - a) * t);
        if (typeof(T) == typeof(Vector2)) return (Vector2 a, Vector2 b, float t) => a + (b - a) * t;
        if (typeof(T) == typeof(Vector3)) return (Vector3 a, Vector3 b, float t) => a + (b - a) * t;
        if (typeof(T) == typeof(Vector4)) return (Vector4 a, Vector4 b, float t) => a + (b - a) * t;
        if (typeof(T) == typeof(Quaternion)) return Quaternion.Slerp;
        if (typeof(T) == typeof(Color)) return Color.Mix;
        throw new NotSupportedException($"A tween cannot move a {typeof(T).Name}.");
    }
}
