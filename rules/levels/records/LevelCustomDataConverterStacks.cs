namespace Tiles;

/// <summary>The stacks of a level: from the cell to the letters of its tiles.</summary>
public static class LevelCustomDataConverterStacks
{
    /// <summary>Entries for cells that are no stacks are left out: their tiles would be counted but never dealt.</summary>
    public static void FillFromDictionary(IReadOnlyDictionary<string, string> dictionary, Level level)
    {
        var stacks = new LevelCustomDataStackTiles();
        foreach (var (key, text) in dictionary)
        {
            var position = key.ToVector3IntFromShortString();
            if (level[position]?.TileType != TileType.Stack) continue;
            if (RleConverter.FromRle(text) is not { Length: > 0 } letters || letters.Any(letter => letter is TileType.Empty or TileType.Stack))
                throw new InvalidDataException($"'{text}' is no stack of tiles.");
            stacks.StacksByCellPosition[position] = letters;
        }

        level.CustomDataStackTiles = stacks;
    }

    public static Dictionary<string, string> ToDictionary(Level level) =>
        level.CustomDataStackTiles.StacksByCellPosition.ToDictionary(stack => stack.Key.ToShortString(), stack => RleConverter.ToRle(stack.Value)!);
}
