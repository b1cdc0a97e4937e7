using Halvark.Models;

namespace Tiles.ChapterManagement;

/// <summary>A pack whose file has one level a line.</summary>
public sealed class LevelPackConfig : LevelPack
{
    public override string ToString() => $"LevelPack ({From}-{To})";
}
