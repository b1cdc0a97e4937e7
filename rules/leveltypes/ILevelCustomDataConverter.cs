namespace Tiles;

/// <summary>Reads and writes what a level type adds to the record of a level.</summary>
public interface ILevelCustomDataConverter
{
    void FillFromDictionary(IReadOnlyDictionary<string, string> dictionary, Level level);

    Dictionary<string, string>? ToDictionary(Level level);
}
