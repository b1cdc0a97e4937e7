namespace Levels;

/// <summary>One line of plan.txt: what a level is to be.</summary>
sealed record LevelPlan(int Number, ChapterPlan Chapter, string Name, string Type, bool IsHard, string Recipe);
