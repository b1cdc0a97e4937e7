namespace Tiles;

public interface ITileIconCountProvider
{
    /// <summary>How many different icons can be shown.</summary>
    int IconsCount { get; }
}
