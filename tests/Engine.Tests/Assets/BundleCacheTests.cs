/*
 * Tests the bundle cache against a fake web that answers with a small packed bundle, with damaged
 * copies of it or with errors. Load and Opened expect a download to succeed, while Result accepts
 * any outcome and checks what must hold for all. The host is replaced when a test restarts, and
 * Cache always asks the present one.
 */
using System.IO.Hashing;

namespace Engine.Tests;

public sealed class BundleCacheTests : IDisposable
{
    const string Url = "http://content.example/theme";
    static readonly byte[] Theme = Packed.Bundle(("texts/name.txt", "Coast"));

    TestHost host = new();

    BundleCache Cache => host.App.Bundles;

    public void Dispose() => host.Dispose();

    [Fact]
    public void A_bundle_is_downloaded_once_and_outlives_a_restart()
    {
        host.Web.On("GET", Url, _ => WebAnswer.Received(200, Theme));
        Assert.Equal("Coast", Load("theme", "a1", Crc32.HashToUInt32(Theme))?.Find<string>("name"));
        Assert.NotNull(Load("theme", "b2"));
        // The same content under two hashes is stored twice, as entries are kept by name and hash.
        Assert.Equal((2, 2 * Theme.Length), (Cache.Hashes("theme").Count, Cache.Bytes));
        Assert.True(Cache.Clear("theme", exceptHash: "a1"));

        host = host.Restart();
        Assert.Equal((true, false), (Cache.Has("theme", "a1"), Cache.Has("theme", "b2")));
        Assert.Equal("Coast", Load("theme", "a1")?.Find<string>("name"));
        // The new host has been given no web answers, so the bundle can come from the disk alone.
        Assert.Empty(host.Web.Requests);
        Assert.True(Cache.Clear("theme"));
        Assert.False(Cache.Has("theme", "a1"));
    }

    [Fact]
    public void What_is_not_sound_is_told_and_not_stored()
    {
        host.Web.On("GET", Url, _ => WebAnswer.Received(200, Theme));
        host.Web.On("GET", Url + "/cut", _ => WebAnswer.Received(200, Theme[..^5]));
        host.Web.On("GET", Url + "/gone", _ => WebAnswer.Received(404, ""));
        host.Web.On("GET", Url + "/slow", _ => WebAnswer.Received(200, Theme), delay: 20);

        Assert.Equal(WebResult.DataError, Result(Cache.Download(Url, "theme", "a1", crc: 1)));
        // No checksum is given here, so the missing last five bytes have to be noticed from the
        // data itself.
        Assert.Equal(WebResult.DataError, Result(Cache.Download(Url + "/cut", "theme", "a1")));
        Assert.Equal(WebResult.ProtocolError, Result(Cache.Download(Url + "/gone", "theme", "a1")));
        // The answer takes 20 seconds and the limit is 10. Result waits up to 30, so it is the
        // load that gives up and not the test.
        Assert.Equal(WebResult.ConnectionError, Result(Cache.Fetch(Url + "/slow", timeout: 10)));
        // These could lead out of the cache folder, hide a file or be too long for one. They are
        // refused both as name and as hash, and clearing them succeeds with nothing to do.
        foreach (var name in (string[])["..", "", "a/b", @"a\b", ".hidden", "a:b", new('a', 200)])
        {
            Assert.Equal(WebResult.DataError, Result(Cache.Download(Url, name, "a1")));
            Assert.Equal(WebResult.DataError, Result(Cache.Download(Url, "theme", name)));
            Assert.True(Cache.Clear(name));
        }

        Assert.Equal(0, Cache.Bytes);
        Assert.Equal("Coast", Opened(Cache.Fetch(Url))?.Find<string>("name"));
        // Fetch opens a bundle without storing it, unlike Download.
        Assert.Equal(0, Cache.Bytes);
    }

    [Fact]
    public void A_stored_bundle_that_was_damaged_is_downloaded_again()
    {
        host.Web.On("GET", Url, _ => WebAnswer.Received(200, Theme));
        Load("theme", "a1");
        var path = Cache.PathOf("theme", "a1")!;
        File.WriteAllBytes(path, Theme[..50]);

        // Open reports a damaged file with null. The next Load must then replace it and not trust
        // that a file exists.
        Assert.Null(Cache.Open(path));
        Assert.NotNull(Load("theme", "a1"));
    }

    [Fact]
    public void Two_who_want_a_bundle_at_once_share_its_download()
    {
        host.Web.On("GET", Url, _ => WebAnswer.Received(200, Theme));
        // Both are started before a frame runs, so the second finds the first still loading.
        var (first, second) = (Cache.Download(Url, "theme", "a1"), Cache.Download(Url, "theme", "a1"));

        Assert.Same(Opened(first), Opened(second));
        Assert.Single(host.Web.Requests);
    }

    Bundle? Load(string name, string hash, uint crc = 0) => Opened(Cache.Download(Url, name, hash, crc));

    Bundle? Opened(BundleLoad load)
    {
        Assert.Equal(WebResult.Success, Result(load));
        return load.Bundle;
    }

    WebResult Result(BundleLoad load)
    {
        var answer = host.Complete(load.Answer, within: 30);
        // Holds for every load: there is a bundle exactly when the result is Success, and progress
        // ends at 1 then and at 0 otherwise.
        Assert.Equal(answer.Result == WebResult.Success, load.Bundle != null);
        Assert.Equal(answer.Result == WebResult.Success ? 1 : 0, load.Progress);
        return answer.Result;
    }
}
