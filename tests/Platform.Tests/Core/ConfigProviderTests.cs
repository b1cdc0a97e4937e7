/*
 * Checks how configurations reach the game from files named by the server, from remote settings
 * and from code, and what remains when a source fails. The first test leads one section through a
 * good, a broken and a missing file and over two restarts. The second puts two providers in a row
 * and watches the updates.
 */
using Engine;
using Halvark.Configs;
using Newtonsoft.Json.Linq;

namespace Halvark.Tests;

public class ConfigProviderTests
{
    [Fact]
    public void A_section_keeps_its_last_good_file()
    {
        using var host = new TestHost(new() { ExpectsExceptions = true });
        host.Answer("/install_init", Names("good"));
        host.Answer("/init", Names("broken"), Names("missing"));
        host.Web.On("GET", "https://files.invalid/good", _ => WebAnswer.Received(200, "[1, 2]"));
        host.Web.On("GET", "https://files.invalid/broken", _ => WebAnswer.Received(200, "<html>"));
        host.StartPlatform();
        using var provider = new InitSectionConfigProvider<int[]>("steps");
        var updates = 0;
        provider.ConfigUpdated += () => updates++;
        Assert.Null(provider.Config);

        // The rounds see the good file, then the broken one, then the missing one, as each
        // ForceReinit fetches the next answer of /init. The value stays [1, 2] throughout, and
        // only the first round counts as an update.
        for (var i = 0; i < 3; i++)
        {
            host.Advance(2);
            Assert.Equal([1, 2], provider.Config!);
            SDK.GameServer.ForceReinit();
        }

        Assert.Equal((1, "https://files.invalid/good"), (updates, provider.CurrentUrl));
        Assert.False(FileDownloader.Instance.FileAlreadyDownloaded("https://files.invalid/broken"));
        using var next = host.Restart();
        // The platform is not started on this host, so the value can only come from the stored
        // file.
        Assert.Equal([1, 2], new InitSectionConfigProvider<int[]>("steps").Config!);

        // An emptied file must not count as downloaded: the provider has nothing at first, then
        // fetches the same address again and gets [3].
        File.WriteAllText(FileDownloader.Instance.LocalFilenameForUrl("https://files.invalid/good"), "");
        using var last = next.Restart(killed: true);
        last.Answer("/init", Names("good"));
        last.Web.On("GET", "https://files.invalid/good", _ => WebAnswer.Received(200, "[3]"));
        last.StartPlatform();
        using var mended = new InitSectionConfigProvider<int[]>("steps");
        Assert.Null(mended.Config);
        last.Advance(2);
        Assert.Equal([3], mended.Config!);

        static WebAnswer Names(string file) => WebAnswer.Received(200, new JObject
        {
            ["token"] = "t1",
            ["configs"] = new JObject { ["steps"] = new JObject { ["url"] = "https://files.invalid/" + file } },
        }.ToString());
    }

    [Fact]
    public void The_second_provider_answers_while_the_first_has_nothing()
    {
        using var host = new TestHost();
        host.Advance(0.1);
        using var remote = new RemoteConfigConfigProvider<string>("greeting");
        using var provider = new FallbackConfigProvider<string>(remote, new CustomConfigProvider<string>(() => "hello"));
        var heard = new List<string?>();
        provider.ConfigUpdated += () => heard.Add(provider.Config);

        // The first fetch brings a greeting, the second takes it away. Both must raise the event,
        // the latter with the value of the second provider.
        SDK.RemoteConfig.NewValuesFetched(JObject.Parse("""{"greeting": "ahoy"}"""));
        SDK.RemoteConfig.NewValuesFetched([]);

        Assert.Equal(["ahoy", "hello"], heard);
    }
}
