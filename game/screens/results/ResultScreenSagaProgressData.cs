namespace Tiles;

/// <summary>What a win means for the way along the map.</summary>
/// <param name="IsRandomMode">The map is finished, and its levels come in any order.</param>
/// <param name="IsRepeatedLevel">It had been won before.</param>
public sealed record ResultScreenSagaProgressData(int LevelNumber, bool IsRandomMode, bool IsRepeatedLevel)
{
    /// <summary>Only a new level has a number worth telling.</summary>
    public string LocalizationKey =>
        IsRandomMode || IsRepeatedLevel ? "win_popup/chapter_progress/random" : "win_popup/chapter_progress/current_level";
}
