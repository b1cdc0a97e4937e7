/*
 * Fills an AtlasPage with random rectangles from a fixed seed and marks their pixels in a grid,
 * where a pixel marked twice shows an overlap.
 */
namespace Engine.Tests;

public sealed class AtlasPageTests
{
    [Fact]
    public void Pictures_fill_a_page_without_covering_each_other()
    {
        const int Size = 512;
        var (random, page, filled) = (new Random(1), new AtlasPage(Size, 0), new bool[Size, Size]);
        var (misses, pixels) = (0, 0);
        // One refusal does not mean a full page, since a smaller picture may still fit, so it
        // takes 20.
        while (misses < 20)
        {
            var (width, height) = (random.Next(1, 120), random.Next(1, 120));
            if (page.Find(width, height) is not { } place)
            {
                misses++;
                continue;
            }

            for (var x = place.X; x < place.X + width; x++)
            {
                for (var y = place.Y; y < place.Y + height; y++)
                {
                    Assert.False(filled[x, y]);
                    filled[x, y] = true;
                }
            }

            pixels += width * height;
        }

        // At least 209716 of the 262144 pixels must be used.
        Assert.InRange(pixels, 0.8 * Size * Size, Size * Size);
        page.Clear();
        Assert.Equal(new Int2(0, 0), page.Find(Size, Size));
        Assert.Null(page.Find(1, 1));
    }
}
