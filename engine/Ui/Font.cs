namespace Engine;

/// <summary>A font file of the content.</summary>
public sealed record Font(string Name)
{
    public static readonly Font Bold = new("Inter-Bold");
    public static readonly Font ExtraBold = new("Inter-ExtraBold");
}
