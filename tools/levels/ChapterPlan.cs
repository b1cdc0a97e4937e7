namespace Levels;

sealed record ChapterPlan(int Id, string Name, string Theme, int IconsOffset)
{
    public List<LevelPlan> Levels { get; } = [];
}
