using Engine;

namespace Tiles;

/// <summary>A photo of a category. Without a picture its place is still empty.</summary>
public sealed record ElementPhotoContainerModel
{
    /// <summary>Of the place; two places may share a picture.</summary>
    public string Theme { get; init; } = "";

    /// <summary>Counted over all rows.</summary>
    public int Position { get; init; }

    public string? PlaceName { get; init; }

    public Sprite? Polaroid { get; init; }

    public bool Unseen { get; set; }

    public bool ShowUnlockingAnimation { get; init; }

    /// <summary>The level that brings the photo.</summary>
    public int? OpeningLevel { get; init; }
}
