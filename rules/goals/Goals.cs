namespace Tiles;

/// <summary>The goals of one game, at most one for each icon.</summary>
public sealed class Goals
{
    readonly List<Goal> goals = [];

    public int Count => goals.Count;
    public bool AreAllGoalsAchieved => goals.Count > 0 && goals.TrueForAll(goal => goal.HasBeenAchieved);

    /// <summary>Adds a goal; an earlier one of the same icon is dropped.</summary>
    public void AddGoal(int tileIcon, int tileCount)
    {
        goals.RemoveAll(goal => goal.TileIcon == tileIcon);
        goals.Add(new(tileIcon, tileCount));
    }

    public void DecreaseGoalCount(int tileIcon, int step) =>
        goals.Find(goal => goal.TileIcon == tileIcon)?.DecreaseTilesCount(step);

    public List<Goal> GetGoalsList() => [.. goals];

    /// <summary>The goals in the order in which they were added.</summary>
    public IEnumerable<Goal> EnumerateGoals() => goals;
}
