using System.Numerics;

namespace Tiles;

/// <summary>One screen of the map's landscape.</summary>
/// <param name="RandomSeed">Scatters its scenery, the same each time.</param>
/// <param name="TopTrimAmount">The height up to which it may have scenery.</param>
public sealed record MapSegmentModel(
    Vector3 Position, int RandomSeed, float TopTrimAmount, float BottomTrimAmount, ThemeBackgroundModel ThemeBackgroundModel);
