namespace Tiles;

/// <summary>A value that the events of a game pass around.</summary>
public sealed record LiveOpsData(string Key, object? Value, bool ShouldOverride);
