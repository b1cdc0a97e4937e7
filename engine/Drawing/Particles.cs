/*
 * Simulates short-lived pictures and builds one quad for each. Play and Emit add particles through
 * Born, the renderer's Step ages them and emits more, and Build turns the living ones into the
 * mesh. The first count entries of the array are alive and the rest is spare room. Places and
 * velocities are kept in the space that Space picks, so the object's own transform counts only at
 * birth. Steps come only while RunningChanged has the component listed with the renderer.
 */
using System.Numerics;

namespace Engine;

/// <summary>
/// Many small pictures that live for a moment. They move in the space of the object's parent: a moving object leaves
/// them behind, a moving screen takes them along, unless they leave a trail.
/// </summary>
public sealed class Particles : Visual
{
    Particle[] particles = [];
    int count;
    float elapsed;
    /// <summary>
    /// Carries the fraction of a particle over to the next step: at a Rate of 10 and steps of 0.05
    /// seconds it reaches 0.5, then 1, so every second step bears one.
    /// </summary>
    float due;
    bool isEmitting;

    public ParticleSettings Settings { get; set; } = new();

    /// <summary>False: the particles live but something else draws them.</summary>
    public bool Draws { get; set; } = true;

    /// <summary>
    /// Use the span at once: Emit may replace the array, and Age moves the survivors forward within
    /// it.
    /// </summary>
    public ReadOnlySpan<Particle> Live => particles.AsSpan(0, count);

    /// <summary>True while any particle lives or more will come.</summary>
    public bool IsPlaying => isEmitting || count > 0;

    /// <summary>From the places of the particles to the world.</summary>
    public Matrix4x4 LiveToWorld => Space?.LocalToWorld ?? Matrix4x4.Identity;

    /// <summary>
    /// The vertices are already in the particles' space, so the object's own transform must not be
    /// applied again.
    /// </summary>
    internal override Matrix4x4 MeshToWorld => LiveToWorld;

    /// <summary>What takes the particles along.</summary>
    SceneObject? Space
    {
        get
        {
            if (!Settings.LeavesTrail) return Object.Parent;
            SceneObject? space = null;
            for (var above = Object.Parent; above != null; above = above.Parent)
            {
                // The walk goes on to the root, so the outermost canvas wins; null means the
                // world.
                if (above.Get<ICanvas>() != null) space = above;
            }

            return space;
        }
    }

    Random Random => Ambient.Get<Renderer>().Random;

    public void Play()
    {
        (isEmitting, elapsed, due) = (Settings.Rate > 0, 0, 0);
        Emit(Settings.Burst);
    }

    /// <summary>Ends the emission; what lives goes on.</summary>
    public void Stop() => isEmitting = false;

    public void Emit(int count)
    {
        if (count <= 0) return;
        if (particles.Length < Settings.Maximum) Array.Resize(ref particles, Settings.Maximum);
        var (toSpace, space) = (Matrix4x4.Identity, Space);
        // Multiplies from the object upwards and stops below Space; when that is null it passes
        // the root, which matches the identity in LiveToWorld.
        for (var o = Object; o != space && o != null; o = o.Parent) toSpace *= o.LocalToParent;
        // The length of the transformed X axis: Size is a single number, so it follows the scale
        // in X alone.
        var scale = new Vector3(toSpace.M11, toSpace.M12, toSpace.M13).Length();
        var random = Random;
        // Whatever exceeds Maximum is dropped: with 95 alive of 100, a call for 10 adds 5.
        for (; count > 0 && this.count < Settings.Maximum; count--) particles[this.count++] = Born(toSpace, scale, random);
        MarkChanged();
    }

    /// <summary>What a particle shows of an animated sheet, whose tiles go row by row from the upper left.</summary>
    public Rect SheetPart(in Particle particle)
    {
        var (columns, rows, cycles) = Settings.Sheet;
        // With 4 columns, 2 rows and 1 cycle, an Age of 0.6 gives 4.8, so tile 4: column 0 of the
        // lower row, at x 0 and y 0. The remainder starts the sheet again for further cycles.
        var place = (int)(particle.Age * cycles * columns * rows) % (columns * rows);
        return new(place % columns / (float)columns, 1 - (place / columns + 1f) / rows, 1f / columns, 1f / rows);
    }

    internal void Step(float delta)
    {
        if (!IsPlaying) return;
        // Ageing comes before emission, so that newborn particles are first seen at their starting
        // place and with their full lifetime.
        Age(delta);
        if (isEmitting)
        {
            elapsed += delta;
            due += Settings.Rate * delta;
            var born = (int)due;
            due -= born;
            Emit(born);
            if (Settings.Duration > 0 && elapsed >= Settings.Duration) isEmitting = false;
        }

        MarkChanged();
    }

    protected internal override void Build(MeshBuilder mesh)
    {
        if (!Draws) return;
        mesh.Spot = Settings.Sprite is { } sprite ? mesh.Pictures.Of(sprite) : null;
        mesh.IsAdditive = Settings.Additive;
        // Size is the width of the quad; the height follows the sprite's proportions, or equals
        // the width without a sprite.
        var ratio = Settings.Sprite is { } shown ? shown.Size.Y / shown.Size.X : 1;
        foreach (ref readonly var particle in Live)
        {
            var (sin, cos) = MathF.SinCos(particle.Rotation * MathF.PI / 180);
            var right = new Vector3(cos, sin, 0) * particle.Size / 2;
            var up = new Vector3(-sin, cos, 0) * particle.Size / 2 * ratio;
            var (at, color, uv) = (particle.Position, particle.Color, SheetPart(particle));
            mesh.AddQuad(new(at - right - up, color, uv.Min), new(at - right + up, color, new(uv.X, uv.Top)),
                new(at + right + up, color, uv.Max), new(at + right - up, color, new Vector2(uv.Right, uv.Y)));
        }
    }

    private protected override void RunningChanged(bool running)
    {
        base.RunningChanged(running);
        var renderer = Ambient.Get<Renderer>();
        if (running)
        {
            renderer.Particles.Add(this);
            return;
        }

        // Stopping drops all living particles at once, and running again emits nothing until Play
        // or Emit is called.
        renderer.Particles.Remove(this);
        (isEmitting, count) = (false, 0);
        MarkChanged();
    }

    Particle Born(Matrix4x4 toSpace, float scale, Random random)
    {
        var (place, way) = Start(random);
        // The lower limit keeps Age from dividing by zero.
        var life = MathF.Max(0.001f, Between(Settings.Lifetime));
        var size = Between(Settings.Size) * scale;
        var color = Settings.Colors.Count > 0 ? Settings.Colors[random.Next(Settings.Colors.Count)] : Color.White;
        return new()
        {
            Position = Vector3.Transform(new(place, 0), toSpace),
            Velocity = Vector3.TransformNormal(new(way * Between(Settings.Speed), 0), toSpace),
            Rotation = Between(Settings.Rotation),
            Spin = Between(Settings.Spin),
            StartLifetime = life,
            RemainingLifetime = life,
            StartSize = size,
            Size = size * (Settings.SizeOverLife?.At(0) ?? 1),
            StartColor = color,
            Color = color * (Settings.ColorOverLife?.At(0) ?? Color.White),
        };

        float Between((float Min, float Max) range) => range.Min + (range.Max - range.Min) * random.NextSingle();
    }

    (Vector2 Place, Vector2 Way) Start(Random random)
    {
        var any = Way(random.NextSingle() * 360);
        return Settings.Shape switch
        {
            // The square root spreads them evenly over the area.
            ParticleShape.Circle => (any * MathF.Sqrt(random.NextSingle()) * Settings.ShapeSize.X, any),
            ParticleShape.Box => ((new Vector2(random.NextSingle(), random.NextSingle()) * 2 - Vector2.One) * Settings.ShapeSize, Vector2.UnitY),
            ParticleShape.Cone => (Vector2.Zero, Way((random.NextSingle() * 2 - 1) * Settings.ShapeSize.X)),
            _ => (Vector2.Zero, any),
        };

        // From the top.
        static Vector2 Way(float degrees)
        {
            // Sine goes to X, so 0 degrees points up and 90 right; a cone with 30 in ShapeSize.X
            // spreads up to 30 degrees to either side of up.
            var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
            return new(sin, cos);
        }
    }

    void Age(float delta)
    {
        var left = 0;
        // Held at zero so that a long step cannot turn the motion round: Drag 2 over 0.6 seconds
        // would give -0.2.
        var kept = MathF.Max(0, 1 - Settings.Drag * delta);
        for (var i = 0; i < count; i++)
        {
            var particle = particles[i];
            particle.RemainingLifetime -= delta;
            if (particle.RemainingLifetime <= 0) continue;
            particle.Velocity = (particle.Velocity + new Vector3(Settings.Gravity, 0) * delta) * kept;
            particle.Position += particle.Velocity * delta;
            particle.Rotation += particle.Spin * delta;
            particle.Size = particle.StartSize * (Settings.SizeOverLife?.At(particle.Age) ?? 1);
            particle.Color = particle.StartColor * (Settings.ColorOverLife?.At(particle.Age) ?? Color.White);
            // Closes the gaps of the dead in place and keeps the order; left never passes i, so no
            // unread particle is overwritten.
            particles[left++] = particle;
        }

        count = left;
    }
}
