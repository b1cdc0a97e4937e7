/*
 * Chooses a command of Packer by the shape of the arguments and prints the line it answers. The
 * exit code is 0 on success, 1 for an InvalidDataException and 2 for wrong usage.
 */
using System.Globalization;
using Bundles;

const string Usage = """
    pack <folder>... <out folder>    makes a bundle of each folder, with its .manifest beside it
    list <bundle>... <out bundle>    makes a bundle that tells the names and hashes of others
    film <folder> <rate> <out>       makes a film of the folder's pictures, in the order of their names, with its sound.ogg
    """;

try
{
    switch (args)
    {
        // The last argument is the output, and at least one folder must precede it: "pack a b out"
        // packs a and b.
        case ["pack", .. { Length: > 0 } folders, var output]:
            foreach (var folder in folders) Console.WriteLine(Packer.Pack(folder, output));
            return 0;
        case ["list", .. { Length: > 0 } bundles, var output]:
            Console.WriteLine(Packer.List(bundles, output));
            return 0;
        // The invariant culture reads 12.5 alike everywhere; a rate that is no number leads to the
        // usage text.
        case ["film", var folder, var rate, var output] when float.TryParse(rate, CultureInfo.InvariantCulture, out var number):
            Console.WriteLine(Packer.Film(folder, number, output));
            return 0;
        default:
            Console.Error.WriteLine(Usage);
            return 2;
    }
}
catch (InvalidDataException e)
{
    Console.Error.WriteLine(e.Message);
    return 1;
}
