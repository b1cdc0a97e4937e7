/*
 * Checks the conventions for turns, given as degrees about x, y and z, and for curves over time.
 * Results are compared by what they do to a vector or by value, within small tolerances.
 */
using System.Numerics;

namespace Engine.Tests;

public class NumbersTests
{
    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(10, 20, 30)]
    [InlineData(300, 200, 100)]
    [InlineData(25, 0, 0)]
    [InlineData(90, 40, 0)]
    [InlineData(270, 40, 0)]
    public void Degrees_undo_a_turn(float x, float y, float z)
    {
        var turn = Numbers.Turn(new(x, y, z));
        var again = Numbers.Turn(Numbers.Degrees(turn));
        // Different angles can describe one turn, so the turns are compared and not the degrees. A
        // quaternion and its negative are the same turn, hence the absolute value.
        Assert.True(MathF.Abs(Quaternion.Dot(turn, again)) > 0.99999f, $"{Numbers.Degrees(turn)}");
    }

    [Fact]
    public void A_turn_is_about_z_first_then_x_then_y()
    {
        // The turn about z takes x to y, the one about x takes y to z, and the one about y takes z
        // back to x. Another order would end elsewhere.
        var turned = Vector3.Transform(Vector3.UnitX, Numbers.Turn(new(90, 90, 90)));
        Assert.True((turned - Vector3.UnitX).Length() < 1e-4f, $"{turned}");
    }

    [Fact]
    public void Looking_turns_the_z_axis()
    {
        // The second direction is parallel to the up vector and the third is a half turn, where a
        // plain cross product would give nothing to go by.
        foreach (var direction in new Vector3[] { new(1, 2, 3), new(0, 1, 0), new(0, 0, -1) })
        {
            var forward = Vector3.Transform(Vector3.UnitZ, Numbers.Look(direction, Vector3.UnitY));
            Assert.True((forward - Vector3.Normalize(direction)).Length() < 1e-4f, $"{direction}: {forward}");
        }
    }

    [Fact]
    public void Curves_are_smooth_between_their_keys_and_constant_outside()
    {
        var curve = Curve.Smooth(1, 3, 2);
        Assert.Equal([1, 1, 2, 3, 3], new[] { -1f, 0, 1, 2, 5 }.Select(curve.At));
        // A straight line from 1 to 3 in 2 seconds would be at 1.2 here; the smooth one starts
        // more slowly.
        Assert.True(curve.At(0.2f) < 1.2f);
        Assert.Equal(1.5f, Curve.Linear(1, 3, 2).At(0.5f), 5);
    }
}
