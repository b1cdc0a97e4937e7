/*
 * Checks how goal settings from a level record become a share and a list of weights, with defaults
 * in place of unusable values.
 */
namespace Tiles.Tests;

public class GoalsSchemaTests
{
    /// <summary>
    /// Percentages from 0 to 100 are divided by 100; others, NaN included, give 0.5. Weights are
    /// divided by their sum, so 1, 1, 2 become 0.25, 0.25, 0.5. Missing or negative weights, or a
    /// sum of zero, give the four defaults.
    /// </summary>
    [Theory]
    [InlineData(30, new float[] { 1, 1, 2 }, 0.3f, new[] { 0.25f, 0.25f, 0.5f })]
    [InlineData(0, null, 0f, new[] { 0.1f, 0.2f, 0.3f, 0.4f })]
    [InlineData(120, new float[] { 1 }, 0.5f, new[] { 1f })]
    [InlineData(-1, new float[] { 0, 0 }, 0.5f, new[] { 0.1f, 0.2f, 0.3f, 0.4f })]
    [InlineData(50, new float[] { -1, 2 }, 0.5f, new[] { 0.1f, 0.2f, 0.3f, 0.4f })]
    [InlineData(float.NaN, new float[] { 1 }, 0.5f, new[] { 1f })]
    public void Goals_have_a_share_and_weights_that_add_up_to_one(float percent, float[]? weights, float share, float[] expected)
    {
        var schema = GoalsSchemaFactoryFromData.Create(new() { OverallMultiplier = percent, GoalWeights = weights?.ToList() });

        Assert.Equal(share, schema.OverallMultiplier);
        // Rounded because float division leaves small errors.
        Assert.Equal(expected, schema.GoalWeights.Select(weight => MathF.Round(weight, 5)));
    }

    [Fact]
    public void More_than_nine_goals_are_cut() =>
        Assert.Equal(9, GoalsSchemaFactoryFromData.Create(new() { GoalWeights = [.. Enumerable.Repeat(1f, 12)] }).GoalWeights.Count);
}
