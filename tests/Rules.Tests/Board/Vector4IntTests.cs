/*
 * Checks the arithmetic, equality and text form of the four-part integer vector. The text cases
 * parse and then print, so the expected value is the tidied text and not the input. The tests
 * share no state.
 */
using Engine;

namespace Tiles.Tests;

public class Vector4IntTests
{
    /// <summary>
    /// A text counts only as a whole: a missing, extra, empty or overflowing part turns all four
    /// numbers into zero, and so does null.
    /// </summary>
    [Theory]
    [InlineData("1,2,3,4", "1,2,3,4")]
    [InlineData(" 1, -2 ,3,+4", "1,-2,3,4")]
    [InlineData("1,2,3", "0,0,0,0")]
    [InlineData("1,2,3,4,5", "0,0,0,0")]
    [InlineData("1,,3,4", "0,0,0,0")]
    [InlineData("1,2,3,2147483648", "0,0,0,0")]
    [InlineData(null, "0,0,0,0")]
    public void A_short_text_is_read_or_gives_zero(string? text, string expected) =>
        Assert.Equal(expected, text.ToVector4IntFromShortString().ToShortString());

    [Fact]
    public void Positions_of_one_stack_are_different_keys_on_the_same_cell()
    {
        var (top, deeper) = (new Vector4Int(7, 8, 9, 0), new Vector4Int(7, 8, 9, 1));
        Assert.NotEqual(top, deeper);
        // The cast to Int3 drops the last part, the one in which the two differ.
        Assert.Equal((Int3)top, (Int3)deeper);
        Assert.Equal(new Int3(4, 5, 1), "4,5,1".ToVector3IntFromShortString());
    }

    [Fact]
    public void Numbers_are_rounded_as_said()
    {
        // Halves go to the even neighbour: 0.5 gives 0, 1.5 gives 2 and -2.5 gives -2.
        Assert.Equal(new(0, 2, -2, 2), Vector4Int.RoundToInt(new(0.5f, 1.5f, -2.5f, 2.4f)));
        Assert.Equal(new(-1, 0, 1, -1), Vector4Int.FloorToInt(new(-0.5f, 0.5f, 1, -1)));
        Assert.Equal(new(0, 1, 1, -1), Vector4Int.CeilToInt(new(-0.5f, 0.5f, 1, -1)));
        // Division cuts towards zero, so -7 / 2 is -3.
        Assert.Equal(new(-3, 3, 0, 0), new Vector4Int(-7, 7, 1, -1) / 2);
        Assert.Equal(3, Vector4Int.Distance(Vector4Int.Zero, new(1, 2, 2, 0)));
        Assert.Equal("(1, -2, 3, 0)", new Vector4Int(1, -2, 3, 0).ToString());

        var clamped = new Vector4Int(5, -5, 0, 9);
        clamped.Clamp(Vector4Int.Zero, Vector4Int.One * 3);
        Assert.Equal(new(3, 0, 0, 3), clamped);
    }
}
