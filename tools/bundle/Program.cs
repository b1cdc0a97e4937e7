using Bundles;

const string Usage = """
    pack <folder>... <out folder>    makes a bundle of each folder, with its .manifest beside it
    list <bundle>... <out bundle>    makes a bundle that tells the names and hashes of others
    """;

try
{
    switch (args)
    {
        case ["pack", .. { Length: > 0 } folders, var output]:
            foreach (var folder in folders) Console.WriteLine(Packer.Pack(folder, output));
            return 0;
        case ["list", .. { Length: > 0 } bundles, var output]:
            Console.WriteLine(Packer.List(bundles, output));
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
