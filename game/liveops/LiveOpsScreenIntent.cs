/*
 * Hands the creative to show from LiveOpsCreativesQueue to LiveOpsCreativeScreen.
 */
using Halvark.LiveOpsClient;

namespace Tiles;

public sealed class LiveOpsScreenIntent
{
    public required Creative Creative { get; init; }
}
