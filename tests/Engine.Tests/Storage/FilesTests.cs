/*
 * Checks file access below the data folder: which names are let in, how a file is replaced and how
 * content is found by name. Each test works in the folder of its own host, which Dispose ends.
 */
namespace Engine.Tests.Storage;

public sealed class FilesTests : IDisposable
{
    readonly TestHost host = new();

    Files Files => host.App.Files;

    public void Dispose() => host.Dispose();

    /// <summary>
    /// The resolved path decides, not the look of the name: "a/../b" stays inside and is allowed,
    /// "a/../../b" is not. The folder itself, as "" or ".", does not count as inside.
    /// </summary>
    [Theory]
    [InlineData("a/b.json", true)]
    [InlineData("a/../b", true)]
    [InlineData("..hidden", true)]
    [InlineData("", false)]
    [InlineData(".", false)]
    [InlineData("../files-of-another", false)]
    [InlineData("a/../../b", false)]
    [InlineData("/etc/passwd", false)]
    [InlineData("a\0b", false)]
    public void A_name_from_outside_stays_inside(string name, bool fits)
    {
        var path = Files.Inside(Files.DataFolder, name);
        Assert.Equal(fits, path != null);
        // The separator matters: without it a neighbouring folder whose name merely begins alike
        // would pass.
        if (fits) Assert.StartsWith(Files.DataFolder + Path.DirectorySeparatorChar, path);
    }

    [Fact]
    public void Writing_replaces_the_whole_file_and_leaves_nothing_beside_it()
    {
        var path = Path.Combine(Files.DataFolder, "new", "level");
        Files.Write(path, "a long first text");
        // The second text is shorter, so any rest of the first would show. The folder "new" did
        // not exist before the first write.
        Files.Write(path, "short");
        Assert.Equal("short", File.ReadAllText(path));
        Assert.Equal([path], Directory.GetFiles(Path.GetDirectoryName(path)!));
        Assert.True(Files.FreeMegabytes > 0);
    }

    [Fact]
    public void Content_is_found_without_its_extension()
    {
        Files.Write(Path.Combine(Files.DataFolder, "packs", "v1.2.json"), "{}");
        var content = new Content(Files.DataFolder);
        // The ".2" belongs to the name and must not be taken for an extension.
        Assert.Equal("{}", content.Text("packs/v1.2"));
        // A name with ".." is refused here even though it would lead to the same file.
        Assert.Null(content.Bytes("packs/../packs/v1.2"));
        Assert.Null(new Content(Files.DataFolder + "/missing").Text("packs/v1.2"));
    }
}
