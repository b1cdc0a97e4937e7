/*
 * Names a set of speakers and works out their loudness by walking up through the parents, with
 * levels looked up in the Mixer.
 */
namespace Engine;

public sealed record MixerGroup(string Name, string? Level = null, MixerGroup? Parent = null)
{
    /// <summary>
    /// Set by the constructor of Mixer. Until then it is null, and Gain fails for a group that has
    /// a Level.
    /// </summary>
    public Mixer Mixer { get; internal set; } = null!;

    /// <summary>The factor that its level and those of its parents make together.</summary>
    internal float Gain
    {
        get
        {
            var sum = 0f;
            for (var group = this; group != null; group = group.Parent)
            {
                var level = group.Level == null ? 0 : group.Mixer.GetLevel(group.Level);
                // One silent group silences all below it with an exact 0, where -80 dB would still
                // give 0.0001.
                if (level <= Mixer.Silence) return 0;
                sum += level;
            }

            // Decibels to a factor: -6 and -14 add up to -20, which gives 0.1.
            return MathF.Pow(10, sum / 20);
        }
    }
}
