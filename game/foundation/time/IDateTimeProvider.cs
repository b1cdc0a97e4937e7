namespace Tiles;

/// <summary>The date and time for everything in the game that follows the calendar.</summary>
public interface IDateTimeProvider
{
    DateTime CurrentDateTime { get; }

    DateTime CurrentUtcDateTime { get; }
}
