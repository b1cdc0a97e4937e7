/*
 * Checks which downloaded files OldDownloads.Drop deletes when the server's address stays the same
 * and when it changes.
 */
using Engine;
using Halvark;

namespace Desktop.Tests;

public class OldDownloadsTests
{
    [Fact]
    public void Under_a_new_address_of_the_server_only_the_levels_of_the_old_one_stay()
    {
        using var host = new TestHost();
        host.Frame(0);
        var preferences = host.App.Preferences;
        preferences.Set("KVQ_ChaptersConfig_Url", "http://127.0.0.1:1/chapters.json");
        PreferencesEx.SetObject("KVQ_LevelPack_Hashes", new Dictionary<string, string?> { ["a"] = "http://127.0.0.1:1/pack.jsonl", ["b"] = null });
        string[] names = ["chapters.json", "pack.jsonl", "picture.png"];

        // This call comes before the files exist, so the next one, with the same address, is a
        // repetition that must leave all three alone.
        OldDownloads.Drop("http://127.0.0.1:1");
        foreach (var name in names) host.App.Files.Write(PathOf(name), name);
        OldDownloads.Drop("http://127.0.0.1:1");
        Assert.All(names, name => Assert.True(File.Exists(PathOf(name))));

        // The two preferences refer to chapters.json and pack.jsonl, so these stay. Neither refers
        // to picture.png, so it goes.
        OldDownloads.Drop("http://127.0.0.1:2");
        Assert.Equal([true, true, false], names.Select(name => File.Exists(PathOf(name))));

        static string PathOf(string name) => FileDownloader.Instance.LocalFilenameForUrl($"http://127.0.0.1:1/{name}");
    }
}
