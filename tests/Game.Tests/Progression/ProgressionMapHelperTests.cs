/*
 * Checks where ProgressionMapHelper puts a level on the map: the index of its segment, and its
 * offset along that segment's path from 0 up to 1.
 */
using Halvark.TechArt;

namespace Tiles.Tests;

public class ProgressionMapHelperTests
{
    /// <summary>
    /// Level 11 at ten per segment gives (11 - 1) / 10: segment 1, offset 0. The half offset adds
    /// half a step, hence 0.05. With 2.5 levels the expected 0.25 is 0.5 / 2, a whole divisor.
    /// </summary>
    [Theory]
    [InlineData(10, false, 1, 0, 0)]
    [InlineData(10, false, 10, 0, 0.9f)]
    [InlineData(10, false, 11, 1, 0)]
    [InlineData(10, false, -3, 0, 0.6f)]
    [InlineData(10, true, 10, 0, 0.95f)]
    [InlineData(10, true, 11, 1, 0.05f)]
    [InlineData(2.5f, true, 1, 0, 0.25f)]
    [InlineData(3.5f, true, 8, 2, 0.125f)]
    public void A_level_has_its_place_on_the_path_of_a_segment(float levelsPerSegment, bool useHalfOffset, int level, int segment, float offset)
    {
        var helper = new ProgressionMapHelper(new()
        {
            LevelsPerSegment = levelsPerSegment,
            UseHalfOffset = useHalfOffset,
            MainPath = new BezierPath(),
            MapCameraController = new MapCameraController(),
        });
        Assert.Equal(segment, helper.GetGlobalSegmentIndex(level));
        Assert.Equal(offset, helper.GetNormalisedOffset(level), 1e-4f);
    }
}
