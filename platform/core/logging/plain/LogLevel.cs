namespace Halvark;

/// <summary>How the plain log counts the levels: each is one above the same level of the tagged loggers.</summary>
public enum LogLevel
{
    None,
    Error,
    Warning,
    Info,
    Verbose,
}
