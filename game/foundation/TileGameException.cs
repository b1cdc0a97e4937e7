using System.Collections;

namespace Tiles;

/// <summary>Logs another exception under the game's own name. All details are those of the other.</summary>
public class TileGameException : Exception
{
    readonly Exception wrapped;

    public TileGameException(Exception exception) : base($"{exception.GetType().Name}: {exception.Message}")
    {
        wrapped = exception;
        HResult = exception.HResult;
    }

    public override IDictionary Data => wrapped.Data;

    public override string? StackTrace => wrapped.StackTrace;

    public override string? Source { get => wrapped.Source; set => wrapped.Source = value; }

    public override string? HelpLink { get => wrapped.HelpLink; set => wrapped.HelpLink = value; }
}
