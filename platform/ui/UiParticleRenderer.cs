/*
 * Turns the live particles of the emitter on the same object into textured quads. OnEnabled stops
 * the emitter from drawing them itself, and OnLateFrame marks the mesh as changed in each frame,
 * since the particles move on their own.
 */
using System.Numerics;
using Engine;

namespace Halvark.UI;

/// <summary>Draws the particles beside it with a texture of its own, in place of their sprite.</summary>
public sealed class UiParticleRenderer : Visual
{
    Particles? emitter;

    /// <summary>Null: plain white.</summary>
    public Texture? Texture { get; set; }

    protected override void OnEnabled()
    {
        emitter = Object.Get<Particles>();
        if (emitter != null) emitter.Draws = false;
    }

    protected override void OnLateFrame() => MarkChanged();

    protected override void Build(MeshBuilder mesh)
    {
        // Draws nothing without a playing emitter, or when the matrix has no inverse, as at a
        // scale of zero.
        if (emitter is not { IsPlaying: true } || !Matrix4x4.Invert(Object.LocalToWorld, out var toLocal)) return;
        // With row vectors the left matrix applies first: from the particles' space to the world,
        // then into this object's space.
        toLocal = emitter.LiveToWorld * toLocal;
        mesh.Show(Texture);
        mesh.IsAdditive = emitter.Settings.Additive;
        foreach (ref readonly var particle in emitter.Live)
        {
            var (sin, cos) = MathF.SinCos(particle.Rotation * MathF.PI / 180);
            // Half edges of the quad: at rotation 0 and size 2, right is (1, 0, 0) and up is (0,
            // 1, 0), so the quad spans 2 by 2 around the particle.
            var right = new Vector3(cos, sin, 0) * particle.Size / 2;
            var up = new Vector3(-sin, cos, 0) * particle.Size / 2;
            var (at, color, uv) = (particle.Position, particle.Color, emitter.SheetPart(particle));
            mesh.AddQuad(
                new(Place(at - right - up), color, uv.Min), new(Place(at - right + up), color, new(uv.X, uv.Top)),
                new(Place(at + right + up), color, uv.Max), new(Place(at + right - up), color, new Vector2(uv.Right, uv.Y)));
        }

        Vector3 Place(Vector3 point) => Vector3.Transform(point, toLocal);
    }
}
