using Halvark.Logging;

namespace Halvark;

/// <summary>The messages of one area. They carry its name and can be switched off by themselves.</summary>
public sealed class LogGroup(string name)
{
    readonly ILogger logger = LoggerFactory.Default.GetLogger(name);

    public string Name => name;

    public bool Enabled { get; set; } = true;

    public ILogHandler? Error => Enabled ? logger.Error : null;

    public ILogHandler? Warning => Enabled ? logger.Warning : null;

    public ILogHandler? Info => Enabled ? logger.Info : null;

    public ILogHandler? Verbose => Enabled ? logger.Verbose : null;
}
