/*
 * Bundles the two bounded numbers of a level and compares them by value.
 */
namespace Tiles;

public sealed class LevelDetails : IEquatable<LevelDetails>
{
    public LevelDetail LayersCount { get; } = new(1, 15);
    public LevelDetail TileIconsCount { get; } = new(1, 100);

    public bool Equals(LevelDetails? other) =>
        other != null && LayersCount.Value == other.LayersCount.Value && TileIconsCount.Value == other.TileIconsCount.Value;

    public override bool Equals(object? obj) => Equals(obj as LevelDetails);

    /// <summary>
    /// The hash changes with the values, so do not edit an instance while it is a key.
    /// </summary>
    public override int GetHashCode() => HashCode.Combine(LayersCount.Value, TileIconsCount.Value);
}
