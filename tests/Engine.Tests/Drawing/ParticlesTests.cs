/*
 * Checks how many particles live, where they are and when an effect counts as over. Add puts a
 * Particles component into the lasting scene of a host, and the tests then let time pass with
 * Advance. Equal lower and upper bounds in the settings take chance out of lifetime, speed and
 * size, so that the results can be worked out.
 */
namespace Engine.Tests;

public class ParticlesTests
{
    [Fact]
    public void A_burst_lives_its_time_and_is_over()
    {
        using var host = new TestHost();
        var particles = Add(host, new() { Burst = 20, Maximum = 12, Lifetime = (0.5f, 0.5f), Speed = (10, 10) });
        Assert.False(particles.IsPlaying);

        particles.Play();
        host.Advance(0.4);
        // Maximum cuts the burst of 20 down to 12.
        Assert.Equal(12, particles.Live.Length);
        // At a speed of 10, 0.4 seconds carry a particle 4 units.
        Assert.Equal(4, particles.Live[0].Position.Length(), 1);
        host.Advance(0.2);
        Assert.False(particles.IsPlaying);
    }

    [Fact]
    public void A_stream_goes_on_until_it_is_stopped_and_what_lives_flies_on()
    {
        using var host = new TestHost();
        var particles = Add(host, new() { Rate = 10, Lifetime = (1, 1) });
        particles.Play();
        host.Advance(3);
        // Ten a second that live one second make ten at a time, give or take one at the edges of a
        // frame.
        Assert.InRange(particles.Live.Length, 9, 11);

        particles.Stop();
        host.Advance(0.5);
        // Half a second after the stop, the older half has died.
        Assert.InRange(particles.Live.Length, 4, 6);
        Assert.True(particles.IsPlaying);
        host.Advance(0.6);
        Assert.False(particles.IsPlaying);

        particles.Play();
        host.Advance(0.5);
        // Switching the object off clears the effect, and switching it on does not resume it.
        particles.Object.Active = false;
        particles.Object.Active = true;
        Assert.Equal((false, 0), (particles.IsPlaying, particles.Live.Length));
    }

    [Fact]
    public void A_moving_object_leaves_its_particles_behind()
    {
        using var host = new TestHost();
        var particles = Add(host, new() { Burst = 1, Speed = (0, 0), Lifetime = (9, 9) });
        particles.Object.Position = new(5, 0, 0);
        particles.Play();
        particles.Object.Position = new(9, 0, 0);
        particles.Emit(1);
        host.Advance(0.1);
        // The burst was made within Play, at 5, and the later one at 9. Neither follows the
        // object.
        Assert.Equal((5, 9), (particles.Live[0].Position.X, particles.Live[1].Position.X));
    }

    [Fact]
    public void A_trail_stays_on_the_canvas_when_the_parent_moves()
    {
        using var host = new TestHost();
        host.Frame(0);
        var trail = new Particles { Settings = new() { Speed = (0, 0), Lifetime = (9, 9), Size = (10, 10), LeavesTrail = true } };
        var coin = new SceneObject("Coin") { Scale = new(2), Children = [new("Trail") { Components = [trail] }] };
        var canvas = new SceneObject { Components = [new Canvas()], Children = [new("Screen") { Position = new(100, 0, 0), Children = [coin] }] };
        host.App.Scenes.Lasting.Root.Add(canvas);
        trail.Emit(1);
        coin.Position = new(50, 0, 0);
        trail.Emit(1);
        host.Frame(0.01);

        // Places and sizes are in canvas units: the screen's 100, then 100 + 50 after the coin has
        // moved, and a size of 10 doubled by the coin's scale. The first particle stays at 100.
        Assert.Equal((100, 150, 20), (trail.Live[0].Position.X, trail.Live[1].Position.X, trail.Live[0].Size));
        Assert.Equal(canvas.LocalToWorld, trail.MeshToWorld);
    }

    static Particles Add(TestHost host, ParticleSettings settings)
    {
        host.Frame(0);
        var particles = new Particles { Settings = settings };
        host.App.Scenes.Lasting.Root.Add(new SceneObject("Particles") { Components = [particles] });
        return particles;
    }
}
