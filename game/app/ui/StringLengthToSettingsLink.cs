using Engine;

namespace Tiles;

/// <summary>The margins of a label from a length of its text on.</summary>
public sealed record StringLengthToSettingsLink(int LengthThreshold, Edges TextMargins);
