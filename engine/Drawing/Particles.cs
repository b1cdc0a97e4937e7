namespace Engine;

public sealed class Particles : Visual
{
    public ParticleSettings Settings { get; set; } = new();

    /// <summary>False: the particles live but something else draws them.</summary>
    public bool Draws { get; set; } = true;

    public ReadOnlySpan<Particle> Live => throw new NotImplementedException();

    /// <summary>True while any particle lives or more will come.</summary>
    public bool IsPlaying => throw new NotImplementedException();

    public void Play() => throw new NotImplementedException();

    /// <summary>Ends the emission; what lives goes on.</summary>
    public void Stop() => throw new NotImplementedException();

    public void Emit(int count) => throw new NotImplementedException();

    protected internal override void Build(MeshBuilder mesh) => throw new NotImplementedException();
}
