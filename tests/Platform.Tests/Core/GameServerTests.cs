/*
 * Covers the first exchange with the game server: the install_init call, its retries and refusals,
 * what it stores, and what its answer sets off. Tests script the answers of an endpoint, call
 * StartPlatform, and then move time forward, because requests leave only while frames run.
 * InitCallTask completes once the server has accepted, and other calls such as /ping wait for
 * that. The last tests need no exchange and look at response parsing, configuration and signing
 * alone.
 */
using System.Text;
using Engine;
using Halvark.Logging;
using Newtonsoft.Json.Linq;

namespace Halvark.Tests;

public class GameServerTests
{
    /// <summary>
    /// Several tests look for these values again: "t1" in the stored preferences and in the next
    /// session's request, "since" in the remote configuration.
    /// </summary>
    static readonly WebAnswer Accepted = WebAnswer.Received(200, """{"token": "t1", "settings": {"since": "2026-03-02T00:00:00Z"}}""");

    [Fact]
    public void Attempts_come_at_growing_distances()
    {
        using var host = new TestHost();
        var times = new List<double>();
        host.Web.On("POST", $"{PlatformHost.Server}/install_init", _ =>
        {
            times.Add(host.App.Clock.Time);
            return WebAnswer.Received(500, "");
        });
        host.StartPlatform();
        // 3900 frames of 0.25 make 975 seconds. The fourteenth attempt comes at about 900 and a
        // fifteenth would come at about 1020, which leaves exactly thirteen distances.
        for (var i = 0; i < 3900; i++) host.Frame(0.25);

        // Rounding to tens hides the fraction of a second by which frames and answers shift each
        // attempt.
        var distances = times.Zip(times.Skip(1), (a, b) => Math.Round((b - a) / 10) * 10);
        Assert.Equal([10, 20, 30, 40, 50, 60, 70, 80, 90, 100, 110, 120, 120], distances);
    }

    [Fact]
    public void An_installation_keeps_its_id_before_the_server_hears_it()
    {
        using var host = new TestHost();
        var (told, kept) = ("", "");
        host.Web.On("POST", $"{PlatformHost.Server}/install_init", request =>
        {
            told = (string)JObject.Parse(Encoding.UTF8.GetString(request.Body!))["install_id"]!;
            // Read inside the handler, at the moment the request arrives. An id written only after
            // the answer would be missing here, and a program killed in between would come back as
            // another installation.
            kept = File.ReadAllText(Path.Combine(host.App.Files.DataFolder, "../preferences.json"));
            return Accepted;
        });
        host.StartPlatform().Advance(1);
        // The quotes make sure that the whole stored value matches and not a piece of a longer
        // one.
        Assert.Contains($"\"{told}\"", kept);
    }

    [Fact]
    public void A_server_that_never_answers_is_asked_again()
    {
        using var host = new TestHost();
        host.Web.On("POST", $"{PlatformHost.Server}/install_init", _ => Accepted, delay: 1e6);
        host.StartPlatform();
        host.Advance(1);
        // The first request still waits for an answer a million seconds away. Only a second
        // attempt can meet this one, so the client has to give up on the first within the 120
        // seconds below.
        host.Answer("/install_init", Accepted);

        host.Complete(SDK.GameServer.InitCallTask, within: 120);
    }

    [Fact]
    public void Whoever_cannot_wait_may_ask_for_the_next_attempt()
    {
        using var host = new TestHost();
        host.Answer("/install_init", WebAnswer.Received(500, ""), Accepted);
        host.StartPlatform();
        host.Advance(1);

        SDK.GameServer.ForceRetryInit();

        // After a failure the next attempt would come about 10 seconds later. Finishing within one
        // second shows that the wait was cut short.
        host.Complete(SDK.GameServer.InitCallTask, within: 1);
    }

    [Fact]
    public void The_third_refusal_ends_the_attempts()
    {
        using var host = new TestHost(new() { ExpectsExceptions = true });
        var refused = WebAnswer.Received(422, """{"code": 9999}""");
        // Only status 422 counts as a refusal, readable or not. The 500 in second place is retried
        // without being counted, so the third refusal is the fourth request.
        host.Answer("/install_init", refused, WebAnswer.Received(500, ""), WebAnswer.Received(422, "<html>"), refused);
        host.StartPlatform();
        var codes = new List<long>();
        SDK.GameServer.InitCallFailed += codes.Add;
        // Attempts fall at about 0, 10, 30 and 60 seconds. Without an end, more would follow at
        // about 100 and 150, well inside this span.
        host.Advance(200);

        // The event is raised once, when the attempts end, and not for each refusal.
        Assert.Equal([9999], codes);
        Assert.Equal(4, host.Web.Requests.Count);
    }

    [Fact]
    public void Whoever_waits_is_served_though_an_earlier_run_was_refused()
    {
        using var host = new TestHost();
        host.Answer("/install_init", WebAnswer.Received(422, """{"code": 3002}"""), Accepted);
        host.Answer("/ping", WebAnswer.Received(200, "{}"));
        host.StartPlatform();
        var call = SDK.GameServer.Call<GameServerEmptyResponse>("/ping", new GameServerRequest());
        host.Advance(20);
        // Twenty seconds would have been enough for a second attempt, which would have been
        // accepted. So code 3002 ends the run at the first refusal, unlike 9999, and the waiting
        // call neither completes nor fails with it.
        Assert.False(call.IsCompleted);

        SDK.GameServer.ForceReinit();

        Assert.True(host.Complete(call).IsSuccessful);
    }

    [Fact]
    public void An_exception_costs_one_attempt_only()
    {
        using var host = new TestHost(new() { ExpectsExceptions = true });
        host.Answer("/install_init", Accepted);
        host.StartPlatform();
        var calls = 0;
        // Registered after the start but before any frame has run, so the very first attempt
        // already meets the exception.
        Plugins.Registered["com.halvark.StartupTimeApplication"] = new()
        {
            ["timeSinceOnCreate"] = _ => ++calls == 1 ? throw new IOException("bad moment") : 5L,
        };

        // Eleven seconds leave room for one lost attempt and the 10 seconds after it, but not for
        // a second loss.
        host.Complete(SDK.GameServer.InitCallTask, within: 11);
        Assert.Equal(["bad moment"], host.Texts(LogKind.Exception));
    }

    [Fact]
    public void A_plugin_that_fails_costs_no_attempt()
    {
        using var host = new TestHost(new() { ExpectsExceptions = true });
        host.Answer("/install_init", Accepted);
        host.StartPlatform();
        // Unlike the startup time in the test before, these two facts are optional: their
        // exceptions are logged and the request goes out without them.
        foreach (var (name, method) in new[] { ("setappidplugin.SetAppIdPlugin", "getCachedSetAppId"), ("MemoryPlugin", "getMemoryInfo") })
            Plugins.Registered["com.halvark." + name] = new() { [method] = _ => throw new IOException(method) };

        host.Complete(SDK.GameServer.InitCallTask, within: 1);
        // The events of adverts tell of the memory too.
        Assert.Equal(["getCachedSetAppId", "getMemoryInfo"], host.Texts(LogKind.Exception).Distinct());
    }

    [Fact]
    public void Settings_come_first_then_handlers_then_those_who_wait()
    {
        using var host = new TestHost(new() { ExpectsExceptions = true });
        host.Answer("/install_init", Accepted);
        host.StartPlatform();
        var order = new List<string>();
        // The date has to come through as it was sent. Newtonsoft turns such text into a date by
        // default, and writing that out again would change its form.
        SDK.RemoteConfig.Updated += () => order.Add($"updated to {SDK.RemoteConfig.GetString("since")}");
        // A handler that throws must stop neither the handlers after it nor those who await the
        // task.
        SDK.GameServer.RegisterInitCallHandler(_ => throw new InvalidOperationException("broken handler"));
        SDK.GameServer.RegisterInitCallHandler(_ => order.Add("handled"));
        Continue().Forget();
        host.Advance(1);
        // The answer is already there, so this handler runs at once; no frame passes before the
        // check.
        SDK.GameServer.RegisterInitCallHandler(_ => order.Add("handled late"));

        Assert.Equal(["updated to 2026-03-02T00:00:00Z", "handled", "continued", "handled late"], order);

        async Task Continue()
        {
            await SDK.GameServer.InitCallTask;
            order.Add("continued");
        }
    }

    [Fact]
    public void An_installation_outlives_a_program_that_is_killed()
    {
        using var host = new TestHost();
        host.Answer("/install_init", Accepted);
        host.StartPlatform();
        host.Advance(1);

        // The host is neither paused nor stopped before the file is read, so id and token have to
        // be written when they become known and not on the way out.
        var stored = File.ReadAllText(Path.Combine(host.App.Files.DataFolder, "..", "preferences.json"));
        Assert.All([SDK.GameServer.InstallId, "t1"], id => Assert.Contains(id, stored));
    }

    [Fact]
    public void The_log_holds_no_token()
    {
        using var host = new TestHost();
        // At a lower level the bodies might not be logged at all, and the test would prove
        // nothing.
        LoggerFactory.Default.Settings.LogLevel = Logging.LogLevel.Verbose;
        // The escaped quote is the hard case: masking that stops at the first quote would leave
        // "cret" behind, which is why both halves are searched for. The nested key differs in case
        // and has a space before its colon.
        host.Answer("/install_init", WebAnswer.Received(200, """{"token": "se\"cret", "debug": {"slack_config": {"Token" : "secret"}}}"""));
        // Cut off in the middle of the token, so this text cannot be parsed and has to be masked
        // as it stands, even when it turns up in an error.
        host.Answer("/ping", WebAnswer.Received(200, "{\"token\":\"secr"));
        host.StartPlatform();
        SDK.GameServer.Call<GameServerEmptyResponse>("/ping", new GameServerRequest()).Forget();
        var failure = Record.Exception(() => host.Advance(1));

        // Shows that the broken answer was really met, and the next line that requests were
        // logged. Otherwise an empty log would pass.
        Assert.NotNull(failure);
        Assert.Contains(host.Log, line => line.Text.Contains("/install_init"));
        Assert.DoesNotContain(host.Log, line => line.Text.Contains("secr") || line.Text.Contains("cret"));
    }

    [Fact]
    public void A_session_begins_with_facts_about_the_device_and_anew_when_they_change()
    {
        using var host = new TestHost();
        var advertisingId = "a1";
        Plugins.Registered["com.halvark.idfaplugin.IDFAPlugin"] = new() { ["getCachedIDFA"] = _ => $"{advertisingId};False" };
        Plugins.Registered["com.halvark.MemoryPlugin"] = new() { ["getMemoryInfo"] = _ => new MemoryInfo(3L << 30, 0, false) };
        host.Answer("/install_init", Accepted);
        host.Answer("/init", WebAnswer.Received(200, "{}"));
        host.StartPlatform();
        // Set after the start, yet present in the first request, because that request is put
        // together only when frames run.
        SDK.GameServer.BuildVariant = "vessira";
        host.Advance(1);

        // The plugin's lambda reads this variable at each call, so the refresh finds a new id and
        // that alone begins a new session.
        advertisingId = "a2";
        host.Complete(IDFAHelper.ForceRefresh());
        host.Advance(2);

        // "init" ends both /install_init and /init. The first introduces the installation by its
        // id, the second continues it by the token it was given.
        var requests = host.Web.Requests.Where(request => request.Url.EndsWith("init")).Select(request => JObject.Parse(Encoding.UTF8.GetString(request.Body!))).ToList();
        Assert.Equal(["a1", "a2"], requests.Select(request => (string?)request["idfa"]));
        Assert.Equal([SDK.GameServer.InstallId, null], requests.Select(request => (string?)request["install_id"]));
        Assert.Equal([null, "t1"], requests.Select(request => (string?)request["token"]));
        Assert.All(requests, request =>
        {
            // Three times 2^30 bytes are 3072 megabytes.
            Assert.Equal((3072, "vessira"), ((int)request["ram_capacity"]!, (string?)request["build_variant"]));
            Assert.Matches(@"^-?\d\d:\d\d:00$", (string?)request["utc_offset"]);
            // The two are empty in different ways: install_mode has to be present with an explicit
            // null, custom_attributes has to be an object without entries.
            Assert.Equal((JTokenType.Null, "{}"), (request["install_mode"]!.Type, request["custom_attributes"]!.ToString()));
        });
    }

    [Fact]
    public void A_version_that_is_no_longer_served_is_marked_until_the_server_takes_it()
    {
        using var host = new TestHost();
        host.Answer("/install_init", WebAnswer.Received(422, """{"code": 3001}"""), Accepted);
        host.StartPlatform();
        host.Advance(200);
        Assert.True(SDK.GameServer.ShowForceUpdatePopup);
        // Code 3001 ends the attempts at once: 200 seconds pass with a single request.
        Assert.Single(host.Web.Requests, request => request.Url.EndsWith("/install_init"));

        SDK.GameServer.ForceReinit();
        host.Complete(SDK.GameServer.InitCallTask);
        Assert.False(SDK.GameServer.ShowForceUpdatePopup);
    }

    [Fact]
    public void A_part_that_cannot_be_read_does_not_cost_the_session()
    {
        using var host = new TestHost();
        // The wrong shapes stand beside good values: a list for the account, a number among the
        // configurations, a word for a quantity. Each may cost only itself, so the second reward
        // survives the first.
        host.Answer("/install_init", WebAnswer.Received(200, """
            {"token": "t1", "account": [], "settings": {"speed": 3}, "data_regulations": "gdpr", "configs": {"levels": {"url": "https://a.invalid"}, "steps": 5},
             "update_required": {"type": "soft", "rewards": [{"quantity": "many"}, {"quantity": 5}]}}
            """));
        host.StartPlatform();

        // One second allows no second attempt, so the damaged answer itself was accepted.
        var response = host.Complete(SDK.GameServer.InitCallTask, within: 1);
        Assert.Equal((3, "https://a.invalid"), (SDK.RemoteConfig.GetInt("speed"), response.ConfigUrl("levels")));
        Assert.Equal(5, Assert.Single(response.UpdateRequired!.Rewards!).Quantity);
    }

    [Fact]
    public void An_answer_names_configurations_and_may_have_sections_of_its_own()
    {
        var response = JSON.Deserialize<InitCallResponse>(
            """{"configs": {"levels": {"url": "https://a.invalid"}, "none": null}, "bundles": {"count": 2}}""")!;

        Assert.Equal("https://a.invalid", response.ConfigUrl("levels"));
        // A null entry and, on the next line, an answer without any configurations both give null
        // and do not throw.
        Assert.Null(response.ConfigUrl("none"));
        Assert.Null(new InitCallResponse().ConfigUrl("levels"));
        Assert.Equal(2, response.GetCustomSection<Dictionary<string, int>>("bundles")!["count"]);
        Assert.Null(response.GetCustomSection<Dictionary<string, int>>("others"));
    }

    /// <summary>
    /// The second and third ids have the same digits. Only the form with a prefix and dashes is
    /// valid, and upper and lower case may be mixed.
    /// </summary>
    [Theory]
    [InlineData("", false)]
    [InlineData("6d0f2b1e3c574f0a9a550f6f3b8e2a41", false)]
    [InlineData("id 6D0F2B1E-3c57-4f0a-9a55-0f6f3b8e2a41", true)]
    public void The_application_needs_an_id(string appId, bool isValid)
    {
        using var host = new TestHost();
        var config = JSON.Deserialize<GameServerConfig>($$$"""{"appId": "{{{appId}}}", "stagingEnvironment": {"ServerUrl": "https://a.invalid"}}""")!;

        Assert.Equal(isValid, config.Validate());
    }

    [Fact]
    public void Launch_arguments_choose_the_server_unless_a_preference_does()
    {
        using var host = new TestHost();
        var arguments = new Dictionary<string, string> { ["server_env"] = "staging", ["gsurl"] = "http://127.0.0.1:5" };
        Plugins.Registered["com.halvark.commandline.CommandLine"] = new() { ["get"] = a => arguments.GetValueOrDefault((string)a[0]!) };

        var config = GameServerConfig.LoadDefault()!;
        Assert.Equal((ServerEnvironment.Staging, "http://127.0.0.1:5"), (config.Environment, config.ServerUrl));

        // The stored preference wins over the launch arguments, and the address argument then no
        // longer applies either. The same config object shows the change, so its address is worked
        // out at each reading.
        host.App.Preferences.Set("KVQ_GameServer_EnvironmentOverride", (int)ServerEnvironment.Development);
        Assert.NotEqual("http://127.0.0.1:5", config.ServerUrl);
    }

    [Fact]
    public void A_text_is_signed_with_the_key_of_the_server()
    {
        using var host = new TestHost();
        var server = new GameServer();
        // Without a configuration there is no key, and signing throws instead of returning an
        // unusable signature.
        Assert.Throws<InvalidOperationException>(() => server.ComputeSignature("what do ya want for nothing?"));

        server.Config = JSON.Deserialize<GameServerConfig>("""{"stagingEnvironment": {"SignatureKey": "Jefe"}}""");
        // Key, text and digest are a well-known test case of HMAC-SHA256, so a change of
        // algorithm, text encoding or hex case shows here.
        Assert.Equal("5bdcc146bf60754e6a042426089575c75a003f089d2739839dec58b964ec3843", server.ComputeSignature("what do ya want for nothing?"));
    }
}
