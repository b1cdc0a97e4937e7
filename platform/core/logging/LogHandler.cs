namespace Halvark.Logging;

sealed class LogHandler(string prefix, Action<string> write) : ILogHandler
{
    public void Log(string message) => write(prefix + message);
}
