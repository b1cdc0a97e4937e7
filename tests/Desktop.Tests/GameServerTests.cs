/*
 * Tests the first call to the server, sessions, rewards, accounts and downloads with a game and a
 * server in one process. Server.Fail queues answers that replace the real ones for a path, and
 * InitCalls tells which of the two opening calls were made and in what order. Most tests complete
 * InitCallTask first, because the token and the addresses come with its answer. Two tests leave
 * the game out and work on Accounts alone, with a new object over the same files in place of a
 * restart.
 */
using Engine;
using Halvark;
using Newtonsoft.Json.Linq;

namespace Desktop.Tests;

public class GameServerTests
{
    [Fact]
    public void The_first_start_installs_and_later_ones_use_the_token()
    {
        using var game = new ServedGame().Start();
        var answer = game.Host.Complete(SDK.GameServer.InitCallTask);
        var installId = SDK.GameServer.InstallId;

        game.Restart();
        game.Host.Complete(SDK.GameServer.InitCallTask);

        Assert.Equal(["/install_init", "/init"], game.InitCalls);
        var install = game.Requests.First(request => request.Path.EndsWith("install_init")).Body;
        Assert.Equal(installId, (string?)install["install_id"]);
        string[] members =
        [
            "os", "language_code", "idfa", "idfv", "device_model", "app_version", "screen", "utc_offset", "session_id", "attribution",
            "installed_applications", "custom_attributes", "install_mode", "set_app_id", "build_variant", "ram_capacity",
            "app_id", "install_id", "external_id", "installed_at",
        ];
        // Both sides are sorted, so the order does not matter, but a member too many or too few
        // fails.
        Assert.Equal(members.Order(), install.Properties().Select(member => member.Name).Order());
        Assert.Equal($"{SDK.Stats.InstallDate:O}", (string?)install["installed_at"]);
        Assert.Equal(answer.Token, SDK.GameServer.Token());
        Assert.False(SDK.RemoteConfig.GetBoolWithExplicitDefaultValue("debug/enabled", true));
        Assert.Empty(game.Errors);
    }

    [Theory]
    [InlineData(503, """{"code": 1}""", true)]
    [InlineData(200, "<html>", true)]
    [InlineData(200, "", true)]
    [InlineData(422, "no json", true)]
    [InlineData(422, """{"code": 9999}""", true)]
    [InlineData(422, """{"code": 2000}""", true)]
    [InlineData(422, """{"code": 3002}""", false)]
    [InlineData(422, """{"code": 3001}""", false)]
    public void A_failed_first_call_is_repeated_unless_the_server_refuses_for_good(int status, string body, bool isRepeated)
    {
        using var game = new ServedGame();
        // Queued before the start, so that the very first call meets it. It is used up by that
        // call, and a repeated one gets the real answer.
        game.Server.Fail("/api/v4/install_init", new Failure { Answer = ServerAnswer.Text(body, status) });
        game.Start();

        game.Host.Advance(9);
        // The repetition falls between 9 and 12 seconds after the start: not done at 9, done at
        // 12. Codes 3001 and 3002 are not repeated, so their task is still open at 12.
        Assert.False(SDK.GameServer.InitCallTask.IsCompleted);
        game.Host.Advance(3);

        Assert.Equal(isRepeated, SDK.GameServer.InitCallTask.IsCompleted);
        // Of the two final refusals only 3001 asks for a forced update.
        Assert.Equal(body.Contains("3001"), SDK.GameServer.ShowForceUpdatePopup);

        // A call made on purpose goes out even after a final refusal, and its success takes back
        // the demand for an update.
        SDK.GameServer.ForceReinit();
        game.Host.Advance(3);
        Assert.True(SDK.GameServer.InitCallTask.IsCompleted);
        Assert.False(SDK.GameServer.ShowForceUpdatePopup);
    }

    [Fact]
    public void A_token_that_the_server_has_forgotten_is_replaced()
    {
        using var game = new ServedGame().Start();
        game.Host.Complete(SDK.GameServer.InitCallTask);
        var old = SDK.GameServer.Token();
        game.Server.Accounts.Forget();

        game.Restart();
        // The old token has to be refused by /init before /install_init can fetch a new one, hence
        // more time than usual.
        game.Host.Complete(SDK.GameServer.InitCallTask, within: 15);

        Assert.Equal(["/install_init", "/init", "/install_init"], game.InitCalls);
        Assert.NotEqual(old, SDK.GameServer.Token());
    }

    [Fact]
    public void A_cut_connection_and_a_slow_answer_are_survived()
    {
        using var game = new ServedGame();
        // The failures are used in this order: the first call loses its connection, and the
        // repeated one is answered a tenth of a second late.
        game.Server.Fail("/api/v4/install_init", new Failure { CutsConnection = true }, new Failure { Delay = TimeSpan.FromSeconds(0.1) });
        game.Start();

        game.Host.Complete(SDK.GameServer.InitCallTask, within: 15);

        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Coming_back_after_a_while_begins_a_new_session()
    {
        using var game = new ServedGame().Start();
        game.Host.Complete(SDK.GameServer.InitCallTask);

        // An absence of 100 seconds continues the session and one of 121 begins a new one, so the
        // limit lies between them.
        Leave(100, isAway => game.Host.Pause(isAway));
        Assert.Equal(["/install_init"], game.InitCalls);

        Leave(121, isAway => game.Host.Pause(isAway));
        Assert.Equal(["/install_init", "/init"], game.InitCalls);

        // Focus says the opposite of Pause: true means that the player is here, hence the
        // negation.
        Leave(121, isAway => game.Host.Focus(!isAway));
        Assert.Equal(["/install_init", "/init", "/init"], game.InitCalls);
        Assert.True(SDK.GameServer.InitCallTask.IsCompleted);

        void Leave(double seconds, Action<bool> leave)
        {
            leave(true);
            // A short frame lets the game notice the leaving before the long one carries the clock
            // forward.
            game.Host.Frame(0.1);
            game.Host.Frame(seconds);
            leave(false);
            game.Host.Advance(3);
        }
    }

    [Fact]
    public void Granted_rewards_reach_the_game_once_and_are_confirmed()
    {
        using var game = new ServedGame().Start();
        game.Host.Complete(SDK.GameServer.InitCallTask);
        var account = game.Server.Accounts.ByToken(SDK.GameServer.Token())!;
        game.Server.Accounts.Grant(account, new Reward { RewardType = Reward.TypeCoins, Quantity = 50 });
        game.Server.Accounts.Save();
        // The first confirmation fails, so the server still holds the grant and offers it again
        // with the next call.
        game.Server.Fail("/api/v4/rewards/consume", new Failure { Answer = ServerAnswer.Text("", 500) });

        var received = new List<UserReward>();
        game.Restart();
        SDK.Rewards.RewardReceived += reward =>
        {
            received.Add(reward);
            SDK.Rewards.ConsumeRewards(reward);
        };
        game.Host.Advance(5);
        // This call brings the unconfirmed reward a second time. The game must not hand it out
        // again, only confirm it, which is why received still has a single entry.
        SDK.GameServer.ForceReinit();
        game.Host.Advance(10);

        Assert.Equal(50, Assert.Single(received).Reward!.Quantity);
        Assert.Empty(account.Grants);
        // Ids of consumed rewards are kept only until the server has confirmed them, so the stored
        // list ends up empty.
        Assert.Equal("[]", game.Host.App.Preferences.Get("KVQ_RewadsManager_ConsumedIds", ""));
    }

    [Fact]
    public void The_server_knows_its_accounts_after_a_restart()
    {
        using var host = new TestHost();
        var accounts = new Accounts(host.App.Files);
        var account = accounts.Install("phone");
        var grant = accounts.Grant(account, new Reward { Quantity = 50 });
        accounts.Save();

        var next = new Accounts(host.App.Files);
        var known = next.ByToken(account.Token)!;
        // Installing under a known id returns the existing account and does not make a second one.
        Assert.Same(known, next.Install("phone"));
        Assert.Equal(50, Assert.Single(known.Grants).Reward!.Quantity);
        // Ids go on rising after a restart, so a new grant cannot share the id of a saved one.
        Assert.True(next.Grant(known, new Reward()).Id > grant.Id);
    }

    [Fact]
    public void Accounts_that_another_program_looks_through_are_waited_for()
    {
        using var host = new TestHost();
        var token = new Accounts(host.App.Files).Install("phone").Token;
        // FileShare.None shuts out every other reader until the timer lets go after 50
        // milliseconds. Reading the accounts has to wait that long, and must not take the locked
        // file for an empty one.
        var held = new FileStream(Path.Combine(host.App.Files.DataFolder, "server", "accounts.json"), FileMode.Open, FileAccess.Read, FileShare.None);
        using var letGo = new Timer(_ => held.Dispose(), null, 50, Timeout.Infinite);

        Assert.NotNull(new Accounts(host.App.Files).ByToken(token));
    }

    [Fact]
    public void Chapters_and_their_packs_can_be_fetched()
    {
        using var game = new ServedGame().Start();
        var url = game.Host.Complete(SDK.GameServer.InitCallTask).ConfigUrl("chapter_set")!;

        var chapters = JObject.Parse(File.ReadAllText(game.Host.Complete(FileDownloader.Instance.DownloadFile(url))!));
        var pack = game.Host.Complete(FileDownloader.Instance.DownloadFile((string)chapters["levels"]![0]!["file"]!));

        Assert.NotEmpty(File.ReadAllText(pack!));
        // The encoded slash makes this a path out of the served folder, and the download ends in
        // null.
        Assert.Null(game.Host.Complete(FileDownloader.Instance.DownloadFile($"{game.Server.Address}/files/..%2FDesktop.dll")));
    }
}
