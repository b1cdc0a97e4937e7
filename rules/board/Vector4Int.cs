/*
 * Gives tile positions value equality, arithmetic by component, conversions and text forms.
 * Operators and static methods return new values, while Set, Scale, Clamp and the index setter
 * change the variable they are called on. Converting to Int3 drops the depth, which lets the tiles
 * of one stack share a key.
 */
using System.Globalization;
using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>The position of a tile: column, row, layer and depth in a stack.</summary>
public record struct Vector4Int(int X, int Y, int Z, int W) : IFormattable
{
    public static readonly Vector4Int Zero = new(0, 0, 0, 0);
    public static readonly Vector4Int One = new(1, 1, 1, 1);

    /// <summary>
    /// Indexes 0 to 3 stand for X, Y, Z and W; any other index throws.
    /// </summary>
    public int this[int index]
    {
        readonly get => index switch
        {
            0 => X,
            1 => Y,
            2 => Z,
            3 => W,
            _ => throw InvalidIndex(index),
        };
        set
        {
            switch (index)
            {
                case 0: X = value; break;
                case 1: Y = value; break;
                case 2: Z = value; break;
                case 3: W = value; break;
                default: throw InvalidIndex(index);
            }
        }
    }

    /// <summary>
    /// Summed as int, so the squares have to fit: one component above 46340 already exceeds the
    /// range.
    /// </summary>
    public readonly int SqrMagnitude => X * X + Y * Y + Z * Z + W * W;
    public readonly float Magnitude => MathF.Sqrt(SqrMagnitude);

    public void Set(int x, int y, int z, int w) => this = new(x, y, z, w);

    public void Scale(Vector4Int scale) => this *= scale;

    /// <summary>
    /// The upper bound is applied last, so max wins where min is greater than max.
    /// </summary>
    public void Clamp(Vector4Int min, Vector4Int max) => this = Min(Max(this, min), max);

    public static Vector4Int Scale(Vector4Int a, Vector4Int b) => a * b;

    public static float Distance(Vector4Int a, Vector4Int b) => (a - b).Magnitude;

    /// <summary>
    /// Compares each component alone, so the result can differ from both inputs: (1, 5, 0, 0) and
    /// (3, 2, 0, 0) give (1, 2, 0, 0).
    /// </summary>
    public static Vector4Int Min(Vector4Int a, Vector4Int b) =>
        new(Math.Min(a.X, b.X), Math.Min(a.Y, b.Y), Math.Min(a.Z, b.Z), Math.Min(a.W, b.W));

    public static Vector4Int Max(Vector4Int a, Vector4Int b) =>
        new(Math.Max(a.X, b.X), Math.Max(a.Y, b.Y), Math.Max(a.Z, b.Z), Math.Max(a.W, b.W));

    /// <summary>
    /// Floor comes before the cast, which alone would cut toward zero: -1.5 becomes -2, not -1.
    /// </summary>
    public static Vector4Int FloorToInt(Vector4 v) =>
        new((int)MathF.Floor(v.X), (int)MathF.Floor(v.Y), (int)MathF.Floor(v.Z), (int)MathF.Floor(v.W));

    /// <summary>
    /// Rounds toward positive infinity: 1.2 becomes 2 and -1.5 becomes -1.
    /// </summary>
    public static Vector4Int CeilToInt(Vector4 v) =>
        new((int)MathF.Ceiling(v.X), (int)MathF.Ceiling(v.Y), (int)MathF.Ceiling(v.Z), (int)MathF.Ceiling(v.W));

    /// <summary>Halves go to the even neighbour.</summary>
    public static Vector4Int RoundToInt(Vector4 v) =>
        new((int)Math.Round((double)v.X), (int)Math.Round((double)v.Y), (int)Math.Round((double)v.Z), (int)Math.Round((double)v.W));

    public static Vector4Int operator +(Vector4Int a, Vector4Int b) => new(a.X + b.X, a.Y + b.Y, a.Z + b.Z, a.W + b.W);
    public static Vector4Int operator -(Vector4Int a, Vector4Int b) => new(a.X - b.X, a.Y - b.Y, a.Z - b.Z, a.W - b.W);
    public static Vector4Int operator -(Vector4Int a) => new(-a.X, -a.Y, -a.Z, -a.W);
    public static Vector4Int operator *(Vector4Int a, Vector4Int b) => new(a.X * b.X, a.Y * b.Y, a.Z * b.Z, a.W * b.W);
    public static Vector4Int operator *(Vector4Int a, int b) => new(a.X * b, a.Y * b, a.Z * b, a.W * b);
    public static Vector4Int operator *(int a, Vector4Int b) => b * a;
    /// <summary>
    /// Integer division cuts toward zero, so -3 / 2 gives -1. A divisor of 0 throws.
    /// </summary>
    public static Vector4Int operator /(Vector4Int a, int b) => new(a.X / b, a.Y / b, a.Z / b, a.W / b);

    public static implicit operator Vector4(Vector4Int v) => new(v.X, v.Y, v.Z, v.W);
    /// <summary>
    /// The depth becomes 0, so going to Int3 and back loses W.
    /// </summary>
    public static implicit operator Vector4Int(Int3 v) => new(v.X, v.Y, v.Z, 0);
    public static explicit operator Int3(Vector4Int v) => new(v.X, v.Y, v.Z);
    public static explicit operator Int2(Vector4Int v) => new(v.X, v.Y);

    /// <summary>
    /// Components from 0 to 255 each fill a byte of their own, so such positions never share a
    /// hash: (1, 2, 3, 4) gives 0x04030201. The right shifts mix in the high bits that the left
    /// shifts push out.
    /// </summary>
    public override readonly int GetHashCode() =>
        X ^ (Y << 8) ^ (Y >> 24) ^ (Z << 16) ^ (Z >> 16) ^ (W << 24) ^ (W >> 8);

    /// <summary>The short form that <see cref="StringExtensions.ToVector4IntFromShortString"/> reads.</summary>
    public readonly string ToShortString() => string.Create(CultureInfo.InvariantCulture, $"{X},{Y},{Z},{W}");

    public override readonly string ToString() => ToString(null);

    public readonly string ToString(string? format) => ToString(format, CultureInfo.InvariantCulture);

    /// <summary>
    /// Gives "(1, 2, 3, 4)". The parentheses keep the short-string reader from accepting this form.
    /// </summary>
    public readonly string ToString(string? format, IFormatProvider? formatProvider) =>
        $"({X.ToString(format, formatProvider)}, {Y.ToString(format, formatProvider)}, " +
        $"{Z.ToString(format, formatProvider)}, {W.ToString(format, formatProvider)})";

    static IndexOutOfRangeException InvalidIndex(int index) => new($"Invalid Vector4Int index addressed: {index}!");
}
