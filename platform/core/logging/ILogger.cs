namespace Halvark.Logging;

/// <summary>
/// Has a handler for each level that is on, and null for the others. Write <c>logger.Info?.Log(...)</c>,
/// and the text of a silent message is never built.
/// </summary>
public interface ILogger
{
    ILogHandler? Error { get; }

    ILogHandler? Warning { get; }

    ILogHandler? Info { get; }

    ILogHandler? Verbose { get; }
}
