/*
 * Tests how asset bundles are downloaded, cached, opened and dropped, against a fake web host.
 * Serve registers a bundle and its manifest as web answers, and Tell names bundles to the manager
 * in an init call; an id that is told but not served is a download that fails. Asked shows the
 * requests in their order, which is how the queue is checked. After host.Restart the manager must
 * be made anew with Start, and it then works from what the cache kept.
 */
using Engine;
using Engine.Tests;
using Newtonsoft.Json.Linq;

namespace Halvark.Tests;

public sealed class AssetBundleTests : IDisposable
{
    const string Server = "https://files.invalid/";
    /// <summary>
    /// Shared by the manifests from Serve. A test that needs a changed bundle has to register a
    /// manifest with another hash.
    /// </summary>
    const string Hash = "0123456789abcdef0123456789abcdef";

    TestHost host = new();
    AssetBundleManager manager;

    public AssetBundleTests()
    {
        host.Frame(0);
        manager = Start();
    }

    /// <summary>
    /// Cuts the server's address off, so it fits requests to Server alone. It is evaluated on each
    /// read and follows the current host.
    /// </summary>
    IEnumerable<string> Asked => host.Web.Requests.Select(request => request.Url[Server.Length..]);

    public void Dispose() => host.Dispose();

    [Fact]
    public void A_bundle_stays_until_the_server_drops_it_and_longer_when_it_is_marked()
    {
        Serve("coast", "forest");
        Tell("coast", "forest");
        Assert.False(manager.IsBundleCached("coast"));
        Assert.Equal("coast", Name(host.Complete(manager.LoadAssetBundle("coast"))));
        host.Complete(manager.DownloadBundle("forest"));
        // The mark is set in this run but matters in the next, where the init call no longer names
        // the bundle, so it has to outlive the restart.
        manager.AddPersistentBundle("forest");
        // Loading twice must give the same object, not open the bundle a second time.
        Assert.Same(manager.LoadCachedAssetBundle("coast"), manager.LoadCachedAssetBundle("coast"));

        host = host.Restart();
        manager = Start();
        Assert.Equal("coast", Name(manager.LoadCachedAssetBundle("coast")));
        // Names neither bundle: "coast" loses its cached files, while the marked "forest" stays
        // and opens without a request.
        Tell("other");

        Assert.Equal((false, true), (manager.IsBundleCached("coast"), manager.IsBundleCached("forest")));
        Assert.Equal("forest", Name(host.Complete(manager.LoadAssetBundle("forest"))));
        Assert.Empty(host.App.Bundles.Hashes("coast"));
        Assert.Empty(host.Web.Requests);
    }

    [Fact]
    public void An_open_bundle_stays_in_use_when_its_address_changes_and_the_next_start_has_the_new_one()
    {
        Serve("coast", "new/coast");
        // Must follow Serve, whose manifest for this address it replaces. With the shared hash the
        // new bundle could not be told from the old one.
        host.Web.On("GET", Server + "new/coast.manifest", _ => WebAnswer.Received(200, $"Bundle\nCRC: 0\n\n\n\n  Hash: {new string('a', 32)}\n"));
        Tell("coast");
        var open = host.Complete(manager.LoadAssetBundle("coast"));
        // Written by hand because Tell makes the address out of the id, and here the id stays
        // "coast" while the address changes.
        manager.HandleInitCall(JSON.Deserialize<InitCallResponse>($"{{\"asset_bundle_config\": {{\"coast\": {{\"url\": \"{Server}new/coast\"}}}}}}")!);
        // Time for the new bundle to arrive. After the restart it is read straight from the cache,
        // with no further frame in which to fetch it.
        host.Advance(1);
        Assert.True(manager.IsBundleCached("coast"));
        Assert.Same(open, manager.LoadCachedAssetBundle("coast"));
        Assert.Equal("coast", Name(open));

        host = host.Restart();
        manager = Start();
        Assert.Equal("new/coast", Name(manager.LoadCachedAssetBundle("coast")));
    }

    [Fact]
    public void Bundles_come_one_at_a_time_and_a_wanted_one_comes_next()
    {
        Serve("a", "b", "c");
        Tell("a", "b", "c");
        // Asks for "b" twice, and yet it must be requested once and both waiters served.
        var all = Task.WhenAll(manager.DownloadBundle("a"), manager.DownloadBundle("b"), manager.DownloadBundle("c"), manager.DownloadBundle("b"));
        // "a" is already under way and finishes first; "c", queued last, then overtakes "b".
        manager.SetBundleLoadHighPriority("c");
        host.Complete(all);

        Assert.Equal(["a.manifest", "a", "c.manifest", "c", "b.manifest", "b"], Asked);
        Assert.Equal(1, manager.GetAssetsLoadingProgress(["a", "b", "c"]));
    }

    /// <summary>Each of them may also fail, and so may who waits for it.</summary>
    [Fact]
    public void Who_is_told_of_a_bundle_may_ask_for_the_next_one()
    {
        // "lost" is told below but not served, so its manifest request fails and no request for
        // the bundle itself follows.
        Serve("a", "c", "d");
        Tell("a", "lost", "c", "d");
        // Both wait for "a". When it arrives, one asks for the next bundle from within its
        // continuation and the other throws, and neither may stop the queue.
        var (chain, failing) = (AskForAll(), Fail());
        // Bundles take 0.1 to arrive, so at 0.15 "a" is there, the chain has moved on and "d"
        // joins a queue in motion.
        host.Advance(0.15);
        var last = manager.DownloadBundle("d");
        host.Complete(Task.WhenAll(chain, last));

        Assert.True(failing.IsFaulted);
        Assert.Equal(["a.manifest", "a", "lost.manifest", "c.manifest", "c", "d.manifest", "d"], Asked);

        async Task AskForAll()
        {
            foreach (var id in (string[])["a", "lost", "c"]) await manager.DownloadBundle(id);
        }

        async Task Fail()
        {
            await manager.DownloadBundle("a");
            throw new InvalidOperationException("Who waits fails.");
        }
    }

    [Fact]
    public void A_bundle_is_opened_once_though_it_is_taken_in_the_moment_of_its_arrival()
    {
        Serve("coast");
        Tell("coast");
        host.Frame(0);
        // Take polls the cache and opens the bundle itself, while the other call waits for the
        // same download. Whichever comes first, both must end with one object.
        var (taken, waiting) = (Take(), manager.LoadAssetBundle("coast"));
        Assert.Same(host.Complete(taken), host.Complete(waiting));
        Assert.DoesNotContain(host.Log, line => line.Text.Contains("unloading silently"));

        async Task<Bundle?> Take()
        {
            await Wait.Until(() => manager.IsBundleCached("coast"));
            return manager.LoadCachedAssetBundle("coast");
        }
    }

    [Fact]
    public void A_failed_download_is_told_and_the_next_request_tries_again()
    {
        // Nothing is served yet, so the load ends with null and a failed mark instead of an
        // exception.
        Tell("coast");
        Assert.Null(host.Complete(manager.LoadAssetBundle("coast")));
        Assert.True(manager.IsBundleFailed("coast"));

        Serve("coast");
        // Replaces the manifest from Serve, which has checksum 0. The bundle arrives, but with a 5
        // that does not match it the load still fails.
        host.Web.On("GET", Server + "coast.manifest", _ => WebAnswer.Received(200, $"Bundle\nCRC: 5\n\n\n\n  Hash: {Hash}\n"));
        Assert.Null(host.Complete(manager.LoadAssetBundle("coast")));
        Assert.True(manager.IsBundleFailed("coast"));

        // Puts the good manifest back. The success that follows must also clear the failed mark.
        Serve("coast");
        Assert.NotNull(host.Complete(manager.LoadAssetBundle("coast")));
        Assert.False(manager.IsBundleFailed("coast"));
    }

    [Fact]
    public void Who_asks_for_a_bundle_that_was_lost_waits_for_its_new_download()
    {
        Serve("coast");
        Tell("coast");
        host.Complete(manager.DownloadBundle("coast"));
        // Empties the cache behind the manager's back. The load has to notice this and download
        // again, not trust its earlier success.
        host.App.Bundles.Clear("coast");

        Assert.NotNull(host.Complete(manager.LoadAssetBundle("coast")));
    }

    [Theory]
    [InlineData("themes/")]
    [InlineData("themes/..")]
    [InlineData(@"themes/..\..\x")]
    public void An_address_without_a_plain_name_harms_nothing(string path)
    {
        Serve("coast", path);
        Tell("coast", path);
        host.Complete(manager.DownloadBundle("coast"));

        Assert.Null(host.Complete(manager.LoadAssetBundle(path)));
        Assert.True(manager.IsBundleFailed(path));
        // The last part of these paths is empty or leads to a parent folder. Joined to a cache
        // folder it would point at more than one bundle, so deleting it must leave "coast" in
        // place.
        manager.DeleteBundle(path);
        Assert.True(manager.IsBundleCached("coast"));
    }

    [Fact]
    public void All_are_fetched_after_a_delay_that_can_be_cut_short()
    {
        // The delay must be known before Tell, which starts the wait. Five seconds are well within
        // the 30, so no request may be seen by then.
        SDK.RemoteConfig.NewValuesFetched(JObject.Parse("""{"autoloading_assets_delay": 30}"""));
        manager.AutoDownload = true;
        Serve("coast", "forest");
        Tell("coast", "forest");
        // Told twice on purpose: the wait and the queue must not double, and each address is asked
        // for once.
        Tell("coast", "forest");
        host.Advance(5);
        Assert.Empty(Asked);

        manager.CancelDownloadAllAssetBundlesDelay();
        host.Advance(1);
        Assert.Equal(["coast.manifest", "coast", "forest.manifest", "forest"], Asked);
    }

    [Fact]
    public void What_is_odd_in_the_answer_is_left_out()
    {
        // A null entry and one without an address are passed over, and they must not keep "c"
        // after them from working.
        manager.HandleInitCall(JSON.Deserialize<InitCallResponse>("""{"asset_bundle_config": {"a": null, "b": {}, "c": {"url": "https://files.invalid/c"}}}""")!);
        Serve("c");

        Assert.Null(host.Complete(manager.LoadAssetBundle("a")));
        Assert.Null(manager.LoadCachedAssetBundle("b"));
        Assert.NotNull(host.Complete(manager.LoadAssetBundle("c")));
        // An id that was never told counts as failed, so nobody waits for it, and an empty id has
        // progress 0.
        Assert.Equal((true, 0), (manager.IsBundleFailed("unknown"), manager.BundleProgress("")));
    }

    static AssetBundleManager Start()
    {
        // Switched off before Init, so that requests come from what a test asks for and Asked can
        // be compared exactly.
        var manager = new AssetBundleManager { AutoDownload = false };
        manager.Init();
        return manager;
    }

    /// <summary>
    /// Reads back the text that Serve packs into the bundle, which is the id it was served under.
    /// No bundle gives null.
    /// </summary>
    static string? Name(Bundle? bundle) => bundle?.Find<string>("name");

    /// <summary>
    /// Replaces the whole list, so ids left out are dropped unless marked. Ids are serialized as
    /// JSON because some contain backslashes.
    /// </summary>
    void Tell(params string[] ids)
    {
        var section = string.Join(",", ids.Select(id => $"{JSON.Serialize(id)}: {{\"url\": {JSON.Serialize(Server + id)}}}"));
        manager.HandleInitCall(JSON.Deserialize<InitCallResponse>($"{{\"asset_bundle_config\": {{ {section} }}}}")!);
    }

    /// <summary>
    /// The manifest comes without delay and the bundle after 0.1. Serving an id again replaces its
    /// earlier answers.
    /// </summary>
    void Serve(params string[] ids)
    {
        foreach (var id in ids)
        {
            host.Web.On("GET", Server + id, _ => WebAnswer.Received(200, Packed.Bundle(("texts/name.txt", id))), delay: 0.1);
            host.Web.On("GET", Server + id + ".manifest", _ => WebAnswer.Received(200, $"Bundle\nCRC: 0\n\n\n\n  Hash: {Hash}\n"));
        }
    }
}
