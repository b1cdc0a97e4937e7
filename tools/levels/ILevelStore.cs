namespace Levels;

/// <summary>Planned levels and the files that hold them once they are made.</summary>
interface ILevelStore
{
    string Name { get; }
    IReadOnlyList<ChapterPlan> Chapters { get; }

    /// <summary>The stored record of each level in play order; none before the first were made.</summary>
    IReadOnlyList<string> ReadLines();

    void Write(IReadOnlyList<string> lines);

    /// <summary>What is wrong with the files, apart from the levels in them; null when all is well.</summary>
    string? FindFault();
}
