namespace Tiles;

/// <summary>What a check of something made for a bundle has found.</summary>
public sealed class AssetInfo
{
    public List<string> Errors { get; } = [];

    public List<string> Warnings { get; } = [];

    public List<string> Descriptions { get; } = [];
}
