namespace Engine;

/// <summary>One hash for states, triggers and shader values, the same in every run.</summary>
public static class NameHash
{
    public static int Of(string name)
    {
        var hash = 2166136261;
        foreach (var letter in name) hash = (hash ^ letter) * 16777619;
        return (int)hash;
    }
}
