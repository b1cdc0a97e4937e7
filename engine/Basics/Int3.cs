/*
 * Adds and subtracts whole-number triples by component: (1, 2, 3) - (1, 0, 5) is (0, 2, -2).
 */
namespace Engine;

public readonly record struct Int3(int X, int Y, int Z)
{
    public static Int3 operator +(Int3 a, Int3 b) => new(a.X + b.X, a.Y + b.Y, a.Z + b.Z);
    public static Int3 operator -(Int3 a, Int3 b) => new(a.X - b.X, a.Y - b.Y, a.Z - b.Z);
}
