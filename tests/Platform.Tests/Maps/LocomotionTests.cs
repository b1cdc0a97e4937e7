/*
 * Moves a bare map object by hand and ticks a Direction or a Velocity after it, to check what each
 * derives from the change in position.
 */
using System.Numerics;
using Halvark.Corvel.Parlo.Maps.MapObjects.Locomotion;

namespace Halvark.Tests;

public class LocomotionTests
{
    /// <summary>
    /// Eight directions share the circle, so each reaches 22.5 degrees to either side. The last two
    /// cases lie around that border: 0.38 to 1 is about 20.8 degrees, 0.45 to 1 about 24.2.
    /// </summary>
    [Theory]
    [InlineData(0, 1, Directions.Forward)]
    [InlineData(-1, 1, Directions.LeftForward)]
    [InlineData(-1, 0, Directions.Left)]
    [InlineData(-1, -1, Directions.LeftBack)]
    [InlineData(0, -1, Directions.Back)]
    [InlineData(1, -1, Directions.RightBack)]
    [InlineData(1, 0, Directions.Right)]
    [InlineData(1, 1, Directions.RightForward)]
    [InlineData(-0.38f, 1, Directions.Forward)]
    [InlineData(-0.45f, 1, Directions.LeftForward)]
    public void A_walker_turns_to_where_it_goes(float x, float z, Directions expected)
    {
        var thing = MapThings.Thing(0, 0);
        var direction = new Direction(thing);
        direction.Tick(1 / 60f);
        Assert.Equal(Directions.Left, direction.Value);

        for (var i = 0; i < 120; i++)
        {
            thing.Object.Position += new Vector3(x, 0, z) * 0.01f;
            direction.Tick(1 / 60f);
        }

        Assert.Equal(expected, direction.Value);
    }

    [Fact]
    public void A_walker_that_turns_back_turns_on_the_ground()
    {
        var thing = MapThings.Thing(0, 0);
        var direction = new Direction(thing);
        var seen = new List<Directions>();
        for (var i = 0; i < 120; i++)
        {
            direction.Tick(1 / 60f);
            if (seen.Count == 0 || seen[^1] != direction.Value) seen.Add(direction.Value);
            thing.Object.Position += new Vector3(0.01f, 0, 0);
        }

        // Opposite directions are four steps of 45 degrees apart, so a turn that skips none shows
        // both ends and three between. Which side it turns by is left open.
        Assert.Equal(5, seen.Count);
        Assert.Equal((Directions.Left, Directions.Right), (seen[0], seen[^1]));
    }

    [Fact]
    public void The_velocity_is_the_way_since_the_last_tick()
    {
        var thing = MapThings.Thing(0, 0);
        var velocity = new Velocity(thing);
        velocity.Tick(0.1f);
        Assert.Equal(MathF.Sqrt(3), velocity.Value, 0.001f);
        // The distance is sqrt(0.09 + 0.16) = 0.5, height included. It is not divided by the 0.1
        // seconds, which would give 5.
        thing.Object.Position = new(0, 0.3f, 0.4f);
        velocity.Tick(0.1f);
        Assert.Equal(0.5f, velocity.Value, 0.001f);
    }
}
