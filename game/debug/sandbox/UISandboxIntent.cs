namespace Tiles;

/// <param name="Running">The event whose screens are shown.</param>
public sealed record UISandboxIntent(LiveOpsEventFacade Running);
