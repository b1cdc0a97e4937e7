/*
 * Hands out loggers for the client's areas, which share one switch through their owner.
 */
using Halvark.Logging;

namespace Halvark.LiveOpsClient;

/// <summary>Errors are always logged, all else only while the client's debug logs are on.</summary>
sealed class LiveOpsLogs
{
    public bool Enabled { get; set; }

    public ILogger For(string? area = null) => new Logger(this, LoggerFactory.CreateFullPrefix(["KVQLiveOps", area]));

    sealed class Logger(LiveOpsLogs logs, string prefix) : ILogger
    {
        readonly LogHandler info = new(prefix, Engine.Log.Info);

        public ILogHandler? Error { get; } = new LogHandler(prefix, Engine.Log.Error);

        /// <summary>
        /// Like errors, warnings do not depend on the switch.
        /// </summary>
        public ILogHandler? Warning { get; } = new LogHandler(prefix, Engine.Log.Warning);

        /// <summary>
        /// Asked at each use, so the switch also reaches loggers handed out earlier.
        /// </summary>
        public ILogHandler? Info => logs.Enabled ? info : null;

        public ILogHandler? Verbose => Info;
    }
}
