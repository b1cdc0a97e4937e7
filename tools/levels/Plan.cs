/*
 * Parses the text of a plan line by line into chapters, each holding its levels. The number of
 * fields and the first word decide what a line is. A level joins the chapter read last, so a
 * chapter or picture must come before its levels.
 */
using System.Globalization;

namespace Levels;

/// <summary>Reads a plan: the chapters or pictures and their levels in play order.</summary>
static class Plan
{
    public static List<ChapterPlan> Read(string path)
    {
        var chapters = new List<ChapterPlan>();
        foreach (var line in File.ReadLines(path).Where(line => line.Length > 0 && !line.StartsWith('#')))
        {
            var fields = line.Split('|', StringSplitOptions.TrimEntries);
            switch (fields)
            {
                case ["chapter", var name, var theme, var iconsOffset]:
                    chapters.Add(new(chapters.Count + 1, name, theme, int.Parse(iconsOffset, CultureInfo.InvariantCulture)));
                    break;
                case ["picture", var name]:
                    chapters.Add(new(chapters.Count + 1, name, Theme: null, IconsOffset: 0));
                    break;
                case [var name, var type, var recipe]:
                    var words = type.Split(' ');
                    // Numbers run on through all chapters: after chapters of 10 and 3 levels the
                    // next level is 14. A type of "hard x" gives x and true, "x" alone gives x and
                    // false.
                    chapters[^1].Levels.Add(new(chapters.Sum(chapter => chapter.Levels.Count) + 1, chapters[^1], name, words[^1], words[0] == "hard", recipe));
                    break;
                default:
                    throw new InvalidDataException($"This line of the plan is neither a chapter, a picture nor a level: {line}");
            }
        }
        return chapters;
    }
}
