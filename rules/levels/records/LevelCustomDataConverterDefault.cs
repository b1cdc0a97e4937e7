namespace Tiles;

/// <summary>For level types that add nothing to the record.</summary>
public sealed class LevelCustomDataConverterDefault : ILevelCustomDataConverter
{
    public void FillFromDictionary(IReadOnlyDictionary<string, string> dictionary, Level level) { }

    public Dictionary<string, string>? ToDictionary(Level level) => null;
}
