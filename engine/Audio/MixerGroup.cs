namespace Engine;

public sealed record MixerGroup(string Name, string? Level = null, MixerGroup? Parent = null)
{
    public Mixer Mixer { get; internal set; } = null!;
}
