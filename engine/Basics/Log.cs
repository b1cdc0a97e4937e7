using System.Diagnostics;
using System.Runtime.ExceptionServices;

namespace Engine;

public static class Log
{
    public static void Info(string text) => Write(new(LogKind.Info, text));

    public static void Warning(string text) => Write(new(LogKind.Warning, text));

    public static void Error(string text) => Write(new(LogKind.Error, text));

    /// <summary>One that was never thrown tells who has logged it.</summary>
    [StackTraceHidden]
    public static void Exception(Exception e)
    {
        if (e.StackTrace == null) ExceptionDispatchInfo.SetCurrentStackTrace(e);
        Write(new(LogKind.Exception, e.Message, e));
    }

    static void Write(LogLine line)
    {
        if (Ambient.Current is { } application) application.Write(line);
        else if (line.Kind != LogKind.Info) ToConsole(line);
    }

    internal static void ToConsole(LogLine line)
    {
        var output = line.Kind == LogKind.Info ? Console.Out : Console.Error;
        try
        {
            output.WriteLine(line);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // The terminal was closed, or there never was one; the game goes on.
        }
    }
}
