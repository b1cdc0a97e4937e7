namespace Engine;

/// <summary>The record of a bundle that tells of others: their names and the hashes of their newest content, in order.</summary>
public sealed class BundleList(IEnumerable<(string Name, string Hash)> bundles)
{
    public IReadOnlyList<(string Name, string Hash)> Bundles { get; } = [.. bundles];
}
