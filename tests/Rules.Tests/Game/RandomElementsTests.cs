/*
 * Checks that random picks hold no value twice.
 */
using Engine;

namespace Tiles.Tests;

public class RandomElementsTests
{
    [Fact]
    public void Random_elements_are_distinct()
    {
        using var host = new TestHost();

        Assert.Equal([5, 7], new[] { 5, 5, 7 }.GetDistinctRandomElements(2).Order());
        // Duplicates can make the result shorter than asked for, but asking for more than the
        // source's length throws.
        Assert.Equal([5], new[] { 5, 5, 5 }.GetDistinctRandomElements(2));
        Assert.Throws<ArgumentException>(() => new[] { 1 }.GetDistinctRandomElements(0));
        Assert.Throws<ArgumentException>(() => new[] { 1 }.GetDistinctRandomElements(2));
    }
}
