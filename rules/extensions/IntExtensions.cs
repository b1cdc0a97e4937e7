/*
 * Tests the lowest bit, which works for negative numbers too.
 */
namespace Tiles;

public static class IntExtensions
{
    public static bool IsEven(this int value) => (value & 1) == 0;
}
