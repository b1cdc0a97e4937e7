namespace Tiles;

/// <summary>Names an asset by its id, which stays when its address changes.</summary>
public sealed record AssetReference(string AssetGUID);
