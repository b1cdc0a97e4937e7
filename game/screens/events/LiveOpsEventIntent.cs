namespace Tiles;

/// <param name="Id">The type of the event.</param>
public record LiveOpsEventIntent(string Id);
