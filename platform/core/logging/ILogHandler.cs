namespace Halvark.Logging;

/// <summary>Takes the messages of one level.</summary>
public interface ILogHandler
{
    void Log(string message);
}
