namespace Halvark.Logging;

/// <summary>A message passes when the level in force is at least its own.</summary>
public enum LogLevel
{
    Error,
    Warning,
    Info,
    Verbose,
}
