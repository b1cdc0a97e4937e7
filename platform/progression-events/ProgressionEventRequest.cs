namespace Halvark.ProgressionEvents;

/// <summary>Asks the game server about events. It needs nothing but the session.</summary>
public sealed class ProgressionEventRequest : GameServerRequest;
