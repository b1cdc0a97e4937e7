namespace Halvark.Corvel.Parlo.Core.Logging;

/// <summary>Writes the lines of the grid maps to the engine's log, under their tag.</summary>
public static class Logger
{
    public static void Log(object? message) => Engine.Log.Info(Assert.GetFormattedMessage($"{message}"));

    public static void LogWarning(object? message) => Engine.Log.Warning(Assert.GetFormattedMessage($"{message}"));

    public static void LogError(object? message) => Engine.Log.Error(Assert.GetFormattedMessage($"{message}"));
}
