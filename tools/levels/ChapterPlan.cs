namespace Levels;

/// <summary>A chapter of the map, or a picture of a scrapbook, which has no theme.</summary>
sealed record ChapterPlan(int Id, string Name, string? Theme, int IconsOffset)
{
    public List<LevelPlan> Levels { get; } = [];
    public bool IsPicture => Theme == null;
}
