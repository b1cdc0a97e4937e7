namespace Engine;

/// <summary>Groups of speakers with named levels in decibels, which add up from parent to child.</summary>
public sealed class Mixer
{
    readonly MixerGroup[] groups;

    public Mixer(params MixerGroup[] groups)
    {
        this.groups = groups;
        foreach (var group in groups) group.Mixer = this;
    }

    public IReadOnlyList<MixerGroup> Find(string name) => Array.FindAll(groups, group => group.Name == name);

    public void SetLevel(string level, float decibels) => throw new NotImplementedException();

    public float GetLevel(string level) => throw new NotImplementedException();

    public void ClearLevel(string level) => throw new NotImplementedException();
}
