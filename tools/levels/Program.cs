using System.Diagnostics;
using Levels;

const string Usage = """
    make [first] [last]   makes the levels of these chapters, or all, as plan.txt says
    check                 proves every stored level by playing it
    table                 what each stored level is like, and how often it is won
    sheet <out.png>       draws the boards as planned
    """;

const string Folder = "tools/levels";

var time = Stopwatch.StartNew();
var records = new LevelRecords();
var builder = new LevelBuilder(new Figures($"{Folder}/figures.txt"));
var chapters = Plan.Read($"{Folder}/plan.txt");

switch (args)
{
    case ["make"]:
        return Make(1, chapters.Count);
    case ["make", var first, var last] when int.TryParse(first, out var from) && int.TryParse(last, out var to):
        return Make(from, to);
    case ["check"]:
        var faults = LevelCheck.FindFaults(chapters, records);
        foreach (var fault in faults) Console.Error.WriteLine(fault);
        Console.WriteLine($"{chapters.Sum(chapter => chapter.Levels.Count)} levels checked in {time.Elapsed.TotalSeconds:0} s, {faults.Count} faults");
        return faults.Count == 0 ? 0 : 1;
    case ["table"]:
        LevelTable.Print([.. ReadLines().Select(line => records.Read(line).Level)]);
        return 0;
    case ["sheet", var output]:
        LevelSheet.Write([.. chapters.SelectMany(chapter => chapter.Levels).Select(plan => builder.Build(plan, iconTypes: 3))], output);
        return 0;
    default:
        Console.Error.WriteLine(Usage);
        return 2;
}

IEnumerable<string> ReadLines() => chapters.SelectMany(chapter => LevelFolder.ReadLines(chapter.Id));

int Make(int from, int to)
{
    var maker = new LevelMaker(builder, records);
    foreach (var chapter in chapters[(from - 1)..to])
    {
        LevelFolder.Write(chapter, chapter.Levels.AsParallel().AsOrdered().Select(maker.Make));
        Console.WriteLine($"chapter {chapter.Id} made after {time.Elapsed.TotalSeconds:0} s");
    }
    File.WriteAllText(LevelFolder.ConfigPath, LevelFolder.DescribeConfig(chapters));
    File.WriteAllText(LevelFolder.ExamplesPath, LevelFolder.DescribeExamples(ReadLines()));
    return 0;
}
