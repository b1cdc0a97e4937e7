/*
 * Command line for making, checking and showing levels. The stores, one folder of levels and one
 * file per scrapbook plan, give both the planned chapters and the stored lines, and the two are
 * matched by their place. The exit code is 0 on success, 1 when check finds faults and 2 for
 * unknown arguments.
 */
using System.Diagnostics;
using Levels;

const string Usage = """
    make              makes the levels that are new in the plans, changed or faulty
    make all          makes all anew
    check             proves every stored level by playing it
    table             what each stored level is like, and how often it is won
    sheet <out.png>   draws the boards as planned
    """;

const string Folder = "tools/levels";

var time = Stopwatch.StartNew();
var records = new LevelRecords();
var builder = new LevelBuilder(new Figures($"{Folder}/figures.txt"));
var maker = new LevelMaker(builder, records);
// The order here is the order of the levels in check, table and sheet. The paths are sorted
// because the file system promises no order.
ILevelStore[] stores =
[
    new LevelFolder($"{Folder}/plan.txt"),
    .. Directory.EnumerateFiles($"{Folder}/scrapbooks").Order().Select(path => new ScrapbookFile(path)),
];

switch (args)
{
    case ["make"]:
        // Noise is 0 here but 0.03 in check, so make can replace a level that check still passes.
        var strictCheck = new LevelCheck(maker, records, noise: 0);
        return Make(isKept: (plan, line) => !strictCheck.FindFaults(plan, line).Any());
    case ["make", "all"]:
        return Make(isKept: (_, _) => false);
    case ["check"]:
        // Else each change in the rules or the players would make some levels faulty.
        var check = new LevelCheck(maker, records, noise: 0.03);
        var faults = stores.SelectMany(store => check.FindFaults(store).Select(fault => $"{store.Name}: {fault}"))
            .Concat(check.FindTwins(stores.SelectMany(store => store.ReadLines()))).ToList();
        foreach (var fault in faults) Console.Error.WriteLine(fault);
        Console.WriteLine($"{GetPlans().Count()} levels checked in {time.Elapsed.TotalSeconds:0} s, {faults.Count} faults");
        return faults.Count == 0 ? 0 : 1;
    case ["table"]:
        // Zip pairs by place and ends with the shorter side, so each store needs as many lines as
        // it has plans.
        LevelTable.Print(GetPlans().Zip(stores.SelectMany(store => store.ReadLines()), (plan, line) => (plan, records.Read(line).Level)));
        return 0;
    case ["sheet", var output]:
        LevelSheet.Write([.. GetPlans().Select(plan => builder.Build(plan, iconTypes: 3))], output);
        return 0;
    default:
        Console.Error.WriteLine(Usage);
        return 2;
}

IEnumerable<LevelPlan> GetPlans() => stores.SelectMany(store => store.Chapters).SelectMany(chapter => chapter.Levels);

int Make(Func<LevelPlan, string, bool> isKept)
{
    foreach (var store in stores)
    {
        var stored = store.ReadLines();
        // A plan beyond the stored lines gets null and is made. A level put into the middle of a
        // plan moves the later ones onto other lines, which isKept then judges. AsOrdered keeps
        // the play order for Write.
        var lines = store.Chapters.SelectMany(chapter => chapter.Levels).Select((plan, i) => (plan, line: stored.ElementAtOrDefault(i)))
            .AsParallel().AsOrdered().Select(level => level.line != null && isKept(level.plan, level.line) ? level.line : maker.Make(level.plan)).ToList();
        store.Write(lines);
        Console.WriteLine($"{store.Name}: {lines.Except(stored).Count()} new levels after {time.Elapsed.TotalSeconds:0} s");
    }
    return 0;
}
