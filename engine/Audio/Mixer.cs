namespace Engine;

/// <summary>Groups of speakers with named levels in decibels, which add up from parent to child.</summary>
public sealed class Mixer
{
    /// <summary>At this level and below nothing is heard.</summary>
    public const float Silence = -80;

    readonly MixerGroup[] groups;
    readonly Dictionary<string, float> levels = [];

    public Mixer(params MixerGroup[] groups)
    {
        this.groups = groups;
        foreach (var group in groups) group.Mixer = this;
    }

    public IReadOnlyList<MixerGroup> Find(string name) => Array.FindAll(groups, group => group.Name == name);

    public void SetLevel(string level, float decibels) => levels[level] = decibels;

    public float GetLevel(string level) => levels.GetValueOrDefault(level);

    /// <summary>Goes back to 0 dB.</summary>
    public void ClearLevel(string level) => levels.Remove(level);
}
