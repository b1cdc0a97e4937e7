/*
 * Checks the way of a reward from the server's unconsumed list or AddReward, through
 * RewardReceived, to ConsumeRewards and the report to the server. Web answers are scripted on the
 * TestHost, and time passes only when a test advances it, so a test can act while a request is
 * still under way. Restarts show what is remembered between runs, and the requests the host
 * recorded show what the server was told.
 */
using System.Text;
using Engine;

namespace Halvark.Tests;

public class RewardsTests
{
    [Fact]
    public void A_list_that_was_under_way_does_not_bring_a_consumed_reward_back()
    {
        using var host = new TestHost();
        // Only reward 11 is expected to reach the listener; 12 comes with status 1 and is not
        // handed out.
        var granted = WebAnswer.Received(200, """{"items": [{"user_reward_id": 11, "status": 0}, {"user_reward_id": 12, "status": 1}]}""");
        host.Answer("/install_init", WebAnswer.Received(200, """{"token": "t1"}"""));
        host.Answer("/init", WebAnswer.Received(200, "{}"));
        host.Answer("/rewards/consume", WebAnswer.Received(200, "{}"));
        // Each list takes 5 seconds. The first has arrived after 6; the second is 2 seconds under
        // way when 11 is consumed and still names it on arrival, so the answer has to be checked
        // against what was consumed meanwhile.
        host.Web.On("POST", $"{PlatformHost.Server}/rewards/unconsumed", _ => granted, delay: 5);
        host.StartPlatform();
        var received = new List<UserReward>();
        SDK.Rewards.RewardReceived += received.Add;
        host.Advance(6);

        SDK.GameServer.ForceReinit();
        host.Advance(2);
        SDK.Rewards.ConsumeRewards(received[0]);
        host.Advance(6);

        Assert.Equal(11, Assert.Single(received).Id);
        Assert.Equal(2, host.Web.Requests.Count(request => request.Url.EndsWith("/unconsumed")));
    }

    [Fact]
    public void A_reward_that_the_game_cannot_take_does_not_hold_back_the_others()
    {
        using var host = new TestHost(new() { ExpectsExceptions = true });
        host.Answer("/install_init", WebAnswer.Received(200, """{"token": "t1"}"""));
        // Three of the four items fail in different ways: a null, an array as metadata, and 11,
        // for which the listener throws. Only 12 may arrive.
        host.Answer("/rewards/unconsumed", WebAnswer.Received(200, """{"items": [null, {"user_reward_id": 10, "metadata": []}, {"user_reward_id": 11}, {"user_reward_id": 12}]}"""));
        host.StartPlatform();
        var received = new List<long>();
        SDK.Rewards.RewardReceived += reward => received.Add(reward.Id == 11 ? throw new InvalidOperationException("no such item") : reward.Id);
        host.Advance(2);

        Assert.Equal([12], received);
    }

    [Fact]
    public void A_reward_keeps_its_purchase_until_it_is_consumed()
    {
        using var host = new TestHost().StartPlatform();
        var received = new List<string?>();
        SDK.Rewards.RewardReceived += reward => received.Add(reward.TransactionId);

        SDK.Rewards.AddReward(new() { Id = 11, TransactionId = "t1" });
        using var next = host.Restart().StartPlatform();
        SDK.Rewards.RewardReceived += reward => received.Add(reward.TransactionId);
        // No transaction is named in this run, so the second "t1" can only come from what the
        // first run kept. Four rewards are added in all but three entries are expected, as 11 was
        // consumed before the last one.
        SDK.Rewards.AddReward(new() { Id = 11 });
        SDK.Rewards.AddReward(new() { Id = 12 });
        SDK.Rewards.ConsumeRewards([11]);

        using var last = next.Restart().StartPlatform();
        SDK.Rewards.RewardReceived += reward => received.Add(reward.TransactionId);
        SDK.Rewards.AddReward(new() { Id = 11 });

        Assert.Equal(["t1", "t1", null], received);
    }

    [Fact]
    public void The_server_hears_of_a_reward_once_the_player_has_it_for_good()
    {
        using var host = new TestHost().StartPlatform();
        host.Answer("/install_init", WebAnswer.Received(200, """{"token": "t1"}"""));
        host.Answer("/rewards/unconsumed", WebAnswer.Received(200, """{"items": []}"""));
        host.Answer("/rewards/consume", WebAnswer.Received(200, "{}"));
        host.Advance(3);
        var store = Path.Combine(Path.GetDirectoryName(host.App.Files.DataFolder)!, "preferences.json");

        // A folder in the place of the new file stands for a full disk.
        Directory.CreateDirectory(store + ".new");
        host.App.Preferences.Set("coins", 77);
        SDK.Rewards.ConsumeRewards([11]);
        host.Advance(3);
        // Nothing is reported while the preferences cannot be written. If the report went out
        // first, a crash could leave a reward consumed at the server whose coins were never saved.
        Assert.Equal(0, Reports());

        Directory.Delete(store + ".new");
        host.App.Preferences.Save();
        host.Advance(1);
        Assert.Equal(1, Reports());
        Assert.Contains("77", File.ReadAllText(store));

        int Reports() => host.Web.Requests.Count(request => request.Url.EndsWith("/consume"));
    }

    [Fact]
    public void What_the_last_run_could_not_report_is_reported_though_nothing_waits()
    {
        using var first = new TestHost().StartPlatform();
        SDK.Rewards.ConsumeRewards([11]);
        first.Advance(0.1);

        // The server's list is empty in this run, so the report of 11 must come from what the
        // first run stored before it was killed.
        using var host = first.Restart(killed: true);
        host.Answer("/install_init", WebAnswer.Received(200, """{"token": "t1"}"""));
        host.Answer("/rewards/unconsumed", WebAnswer.Received(200, """{"items": []}"""));
        host.Answer("/rewards/consume", WebAnswer.Received(200, "{}"));
        host.StartPlatform();
        host.Advance(3);

        // Single also fails if the reward is reported twice.
        Assert.Contains("[11]", Encoding.UTF8.GetString(host.Web.Requests.Single(request => request.Url.EndsWith("/consume")).Body!));
    }
}
