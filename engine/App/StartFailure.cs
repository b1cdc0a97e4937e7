namespace Engine;

/// <summary>The program cannot run on this machine. The message is for the player.</summary>
public sealed class StartFailure(string message) : Exception(message);
