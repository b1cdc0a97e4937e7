namespace Tiles;

/// <summary>A level that carries rewards, or at whose end a chapter pays its own.</summary>
public sealed record LevelWithRewards(int LevelNumber, bool IsChapterReward) : IComparable<LevelWithRewards>
{
    public int CompareTo(LevelWithRewards? other) => other == null ? 1 : LevelNumber.CompareTo(other.LevelNumber);
}
