namespace Tiles;

/// <summary>How the last adjustment came about, for testers. Pain goes from 0 to 1.</summary>
public sealed class DdaBasedOnUsageState
{
    /// <summary>In percent.</summary>
    public float TrueWinRate { get; set; }

    public float TotalPain { get; set; }
    public float CurrentPain { get; set; }
    public float PastPain { get; set; }
    public bool ShouldAccountForPastLevels { get; set; }

    /// <summary>By level number.</summary>
    public Dictionary<int, LevelDdaBasedOnUsageState> LevelDdaStates { get; } = [];
}
