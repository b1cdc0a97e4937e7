/*
 * Defines the letters stored in cells and stacks, and which of them count towards the icons.
 */
namespace Tiles;

/// <summary>The letters that tell what lies on a cell.</summary>
public static class TileType
{
    public const char Empty = 'e';
    public const char ClassicTile = 't';
    public const char Match4 = 'g';
    public const char Teleporting = 'j';
    public const char Stack = 's';

    public static readonly IReadOnlyList<char> AllTypes = [Empty, ClassicTile, Match4, Teleporting, Stack];
    /// <summary>
    /// Must agree with IsTileIconSupported: Level sums its counts over this list, so a letter
    /// missing here gets no share of the icons.
    /// </summary>
    public static readonly IReadOnlyList<char> TypesSupportingTileIcons = [ClassicTile, Teleporting];

    public static bool IsType(char letter) => letter is Empty or ClassicTile or Match4 or Teleporting or Stack;

    public static bool IsTileIconSupported(char letter) => letter is ClassicTile or Teleporting;
}
