/*
 * Takes content through Packer, a served game and the asset bundle service, and checks what comes
 * out at the far end. Write puts source files into a temporary folder, and Pack turns one of its
 * subfolders into a file under server/bundles. Start then serves that same folder, so the files a
 * test needs must be packed before the game asks for them. The film test needs no server and plays
 * its file in a bare TestHost.
 */
using Bundles;
using Engine;
using Halvark;

namespace Desktop.Tests;

/// <summary>Bundles and films on their whole way: packed from a folder, served, downloaded and shown.</summary>
public sealed class BundleTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("tiles-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void A_folder_becomes_a_bundle_that_the_game_shows()
    {
        Write("coast/pictures/dot.svg", """<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 10 10"><rect width="10" height="10" fill="#0000FF"/></svg>""");
        Write("coast/pictures.json", """{"dot": {"size": [300, 200], "border": 5}}""");
        Write("coast/trees/Sign.json", """{"components": [{"type": "Image", "sprite": "dot"}]}""");
        Pack("coast");
        using var game = Start();

        var bundle = game.Host.Complete(SDK.AssetBundles.LoadAssetBundle("coast"))!;
        game.Host.Show(bundle.Find<ITemplate<Image>>("Sign")!).SetNaturalSize();
        var picture = game.Host.Draw();

        // The picture is centred on (270, 480) and drawn at half its 300 by 200 pixels, so it
        // reaches 75 to each side and 50 up and down. The point at 70 and 45 is therefore still
        // blue, while the one at 80 already shows the background.
        Assert.Equal((new Color(0, 0, 1), new Edges(5)), (picture[270 + 70, 480 + 45], bundle.Find<Sprite>("dot")!.Border));
        Assert.NotEqual(picture[270, 480], picture[270 + 80, 480]);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void New_content_replaces_the_old()
    {
        Write("coast/texts/name.txt", "Coast");
        Pack("coast");
        using var game = Start();
        Assert.Equal("Coast", Name());

        Write("coast/texts/name.txt", "Bay");
        Pack("coast");
        game.Restart();
        game.Host.Complete(SDK.GameServer.InitCallTask);

        Assert.Equal("Bay", Name());
        // One hash is left, so the old download was dropped and did not stay beside the new one.
        Assert.Single(game.Host.App.Bundles.Hashes("coast"));

        string? Name() => game.Host.Complete(SDK.AssetBundles.LoadAssetBundle("coast"))?.Find<string>("name");
    }

    [Fact]
    public void A_list_tells_the_hashes_of_other_bundles()
    {
        Write("coast/texts/name.txt", "Coast");
        Pack("coast");
        // The list is made from the packed file, so Pack has to come first.
        Packer.List([PathOf("server/bundles/coast")], PathOf("server/bundles/coast.list"));
        using var game = Start();

        var list = Assert.Single(game.Host.Complete(SDK.AssetBundles.LoadAssetBundle("coast.list"))!.All<BundleList>());
        game.Host.Complete(SDK.AssetBundles.DownloadBundle("coast"));

        Assert.Equal([("coast", game.Host.App.Bundles.Hashes("coast")[0])], list.Bundles);
    }

    [Theory]
    [InlineData("coast/trees/Sign.json", "{\"a\": 1,, }")]
    [InlineData("coast/code/run.dll", "MZ")]
    [InlineData("coast/trees/Sign.xml", "<a/>")]
    [InlineData("coast/pictures.json", """{"dot": {}}""", "dot")]
    public void The_tool_names_what_is_wrong(string path, string content, string? name = null)
    {
        Write(path, content);
        // Without a name of its own, a case expects the file name in the message. The last case
        // expects the picture's entry, dot, because the file alone would not tell which entry is
        // wrong.
        Assert.Contains(name ?? Path.GetFileName(path), Assert.Throws<InvalidDataException>(() => Pack("coast")).Message);
        // A failed packing must not leave a bundle behind that the server could hand out.
        Assert.False(File.Exists(PathOf("server/bundles/coast")));
    }

    [Fact]
    public void Pictures_become_a_film()
    {
        for (var i = 0; i < 3; i++) Write($"waves/{i}.svg", """<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 10 10"/>""");
        Packer.Film(PathOf("waves"), 10, PathOf("waves.film"));
        using var host = new TestHost();
        var hasEnded = false;
        var film = host.Show(new Template<Video>(video => new("Film") { Components = [video] }));
        (film.Source, film.Ended) = (PathOf("waves.film"), () => hasEnded = true);

        film.Play();
        host.Advance(0.29);
        // Three pictures at 10 a second last 0.3 seconds. At 0.29 the last one, number 2 counted
        // from 0, is still showing, and at 0.31 the film has ended.
        Assert.Equal((2, false), (film.Frame, hasEnded));
        host.Advance(0.02);
        Assert.True(hasEnded);
    }

    string PathOf(string path) => Path.Combine(folder, path);

    void Pack(string name) => Packer.Pack(PathOf(name), PathOf("server/bundles"));

    void Write(string path, string content)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(PathOf(path))!);
        File.WriteAllText(PathOf(path), content);
    }

    ServedGame Start()
    {
        var game = new ServedGame(folder);
        game.Start();
        // With automatic downloads off, a bundle comes when a test asks for it and not at a moment
        // of the game's choosing.
        SDK.AssetBundles.AutoDownload = false;
        game.Host.Complete(SDK.GameServer.InitCallTask);
        return game;
    }
}
