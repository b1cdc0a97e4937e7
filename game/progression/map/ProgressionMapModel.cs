using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>What the map shows. The presenter fills it before the map is built.</summary>
public sealed class ProgressionMapModel
{
    public event Action<Vector3>? FocusPositionChanged;

    /// <summary>The lowest level that has a node.</summary>
    public int MinLevel { get; set; }

    public int MaxLevel { get; set; }

    /// <summary>The next one to play.</summary>
    public int Level { get; set; }

    public int MaxLevelWonAndUnlockShown { get; set; }

    public int FirstVisibleLevel { get; set; }

    public int LastVisibleLevel { get; set; }

    /// <summary>Levels that are open, but whose opening has not been shown yet.</summary>
    public int UnlockedLevels { get; set; }

    public bool HasPendingRewards { get; set; }

    /// <summary>Sorted by their first levels.</summary>
    public List<Theme> Themes { get; } = [];

    public Dictionary<int, List<LevelWithRewards>> LevelsWithRewards { get; } = [];

    /// <summary>Of the whole map.</summary>
    public Bounds Bounds { get; set; }

    /// <summary>The point that the camera looks at.</summary>
    public Vector3 FocusPosition
    {
        get;
        set
        {
            if (Vector3.Distance(field, value) < 1e-5f) return;
            field = value;
            FocusPositionChanged?.Invoke(value);
        }
    }

    public void Clear()
    {
        (Level, UnlockedLevels, MinLevel, MaxLevel, FirstVisibleLevel, LastVisibleLevel) = (0, 0, 0, 0, 0, 0);
        Themes.Clear();
        LevelsWithRewards.Clear();
    }

    /// <summary>-1 in the last chapter.</summary>
    public int GetFirstLevelOfNextChapter(int level) => Themes.Find(theme => theme.StartLevel > level)?.StartLevel ?? -1;

    public int GetLastLevelOfCurrentChapter() => GetFirstLevelOfNextChapter(Level) is > 0 and var next ? next - 1 : MaxLevel;
}
