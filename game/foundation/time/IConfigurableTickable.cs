namespace Tiles;

/// <summary>Something that is called every so many milliseconds of frame time.</summary>
public interface IConfigurableTickable
{
    int TickEveryNthMiliSecond { get; }

    void ConfigurableTick();
}
