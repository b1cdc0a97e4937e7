/*
 * Command line for the picture tools: it picks the command by the shape of the arguments and
 * passes on its exit code, or prints the usage and returns 2.
 */
using Pictures;

const string Usage = """
    sheet <folder or .svg>... <out.png> [size] [ground]   pictures side by side: in colour, in grey, small, and covered
    scenes <folder> <out folder>                          scenes with the pictures that they refer to built in
    """;

switch (args)
{
    case ["sheet", .. { Length: > 0 } sources, var output, var size, ['#', ..] ground] when int.TryParse(size, out var height):
        return ContactSheet.Write(sources, output, height, ground);
    case ["sheet", .. { Length: > 0 } sources, var output, var size] when int.TryParse(size, out var height):
        return ContactSheet.Write(sources, output, height);
    // Must stay last of the sheet cases. Before the others it would take "a.svg out.png 96" as two
    // sources and write to a file named 96.
    case ["sheet", .. { Length: > 0 } sources, var output]:
        return ContactSheet.Write(sources, output);
    case ["scenes", var scenes, var output]:
        return SceneBuilder.WriteAll(scenes, output);
    default:
        Console.Error.WriteLine(Usage);
        return 2;
}
