/*
 * Tests a manager of timed events by serving it JSON documents from a fake web host and reading
 * back the events, the current event and the stored progress. Tell registers a document under an
 * address and runs the init call that names this address, which makes the manager fetch it or keep
 * what it has. The fields host and manager belong together: after host.Restart the manager has to
 * be built again with Start, and what it then knows comes from storage. The nested Manager counts
 * updates and notes started and ended events, so tests can check how often something was told.
 */
using Engine;
using Halvark.ProgressionEvents;
using Newtonsoft.Json;

namespace Halvark.Tests;

public sealed class ProgressionEventTests : IDisposable
{
    const string Server = "https://files.invalid/";

    /// <summary>
    /// Not readonly, because the restart tests put the new host here, and Dispose then releases the
    /// current one.
    /// </summary>
    TestHost host = new(new() { ExpectsExceptions = true });
    Manager manager;

    public ProgressionEventTests()
    {
        host.Frame(0);
        manager = Start();
    }

    /// <summary>
    /// Read from the current host on each use, so the times made by Event follow the host's clock
    /// and not the machine's.
    /// </summary>
    DateTime Now => host.App.Clock.LocalNow;

    public void Dispose() => host.Dispose();

    [Fact]
    public void An_event_is_played_on_without_a_server()
    {
        // Events 2 and 3 share priority 9, but 3 starts in 30 days, so 2 is current, ahead of
        // event 1 with its 5. One document of three events raises one update.
        Tell("first", Event(1, priority: 5, levels: 3), Event(2, priority: 9), Event(3, priority: 9, starts: 30, announced: 20));
        Assert.Equal((2, 1), (manager.CurrentEvent!.State.Id, manager.Updates));
        manager.Events[1].SetLevelCompleted(0);
        // Completing level 0 a second time must change nothing: after the restart the current
        // level is 1, not 2, and there is a single gift.
        manager.Events[1].SetLevelCompleted(0);

        // No document is told before the next three asserts, so the keys, the current event and
        // the progress must already have been in storage when the run was killed.
        host = host.Restart(killed: true);
        manager = Start();
        Assert.Equal([1, 2, 3], manager.Events.Keys);
        Assert.Equal(2, manager.CurrentEvent!.State.Id);
        Assert.Equal((1, false, "gift"), (manager.Events[1].CurrentLevelIndex, manager.Events[1].IsFinished, manager.Events[1].State.Rewards.Single()));

        // Told once more of the same document, it asks nobody.
        Tell("first");
        // The new Manager counts from 0 and listens from its constructor on, so the 1 covers Init
        // and this Tell together.
        Assert.Equal((0, 1), (host.Web.Requests.Count, manager.Updates));
    }

    [Fact]
    public void A_new_document_keeps_the_progress_and_what_it_does_not_name()
    {
        Tell("first", Event(1, levels: 3), Event(2));
        Assert.Equal("first", manager.Events[1].Data!.Config);
        manager.Events[1].SetLevelAnimated(1);
        manager.Events[1].SetLevelCompleted(0);

        // Event 1 grows from 3 to 5 levels: level 0 stays completed and the added ones start open.
        // Event 2 is missing from this document and must stay in Events.
        Tell("second", Event(1, levels: 5, priority: 7));
        var (levels, data) = (manager.Events[1].State.Levels, manager.Events[1].Data!);
        Assert.Equal([true, false, false, false, false], levels.Select(level => level.Completed));
        Assert.Equal((1, "second", 7), (manager.Events[1].LastAnimatedLevelIndex, data.Config, data.Priority));
        Assert.Equal([1, 2], manager.Events.Keys);

        // A shorter list does not cut the state, which keeps its 5 levels and the current index 1,
        // while the reward count of 2 matches the new document's levels.
        Tell("third", Event(1, levels: 2));
        Assert.Equal((5, 1, 2), (manager.Events[1].State.Levels.Count, manager.Events[1].CurrentLevelIndex, manager.Events[1].RewardsAvailableCount));
    }

    [Theory]
    [InlineData("nothing")]
    [InlineData("<html>Log in to this network</html>")]
    [InlineData("""{"events": """)]
    [InlineData("{}")]
    [InlineData("""{"events": [null, {}]}""")]
    public void A_broken_document_changes_nothing_and_is_asked_for_again(string document)
    {
        Tell("first", Event(1));
        // Set to zero so that the 1 below counts the failed round alone: listeners are told even
        // when nothing new came.
        manager.Updates = 0;
        // The word "nothing" is never sent as a body. It leaves the address without an answer, so
        // the request itself fails.
        if (document != "nothing") host.Web.On("GET", Server + "second", _ => WebAnswer.Received(200, document));
        Tell("second");
        Assert.Equal(1, manager.Updates);
        Assert.Contains(host.Log, line => line.Text.Contains("[PE] Error while fetching: "));
        Assert.Equal([1], manager.Events.Keys);
        // The stored address must still be the first one. Were "second" stored after the failure,
        // the next Tell would look like a repeat and not fetch.
        Assert.Equal("first", SimpleStorage.Instance.Load<ManagerState>("ProgressionEvents/ManagerState")!.ConfigUrl![Server.Length..]);

        Tell("second", Event(2));
        Assert.Equal([1, 2], manager.Events.Keys);
    }

    [Fact]
    public void The_start_and_the_end_of_an_event_are_told_once()
    {
        // The event began a day ago and ends in two, so it is active at once. The repeated Tell
        // must not note a second start.
        Tell("first", Event(1, ends: 2));
        Tell("first");
        Assert.Equal(["start 1"], manager.Told);

        // The same event now ended a day ago. It stays the current event although its status is
        // NoneOnline, so being current does not mean that it can be played.
        Tell("later", Event(1, starts: -3, announced: -4, ends: -1));
        Tell("later");
        Assert.Equal(["start 1", "end 1"], manager.Told);
        Assert.Equal((1, ProgressionEventStatus.NoneOnline), (manager.CurrentEvent!.State.Id, manager.GetEventStatus(manager.CurrentEvent)));
    }

    /// <summary>
    /// The first three numbers are days from now. The rows also fix which reason wins: an ended
    /// event is None even when its bundle is missing, and a missing bundle comes before a too high
    /// minimum version ("coast" with "99.0" gives NoAssetsOnline). A version that cannot be read
    /// does not hold the event back.
    /// </summary>
    [Theory]
    [InlineData(-2, -1, 5, "", "", true, ProgressionEventStatus.Active)]
    [InlineData(-2, 1, 5, "", "", true, ProgressionEventStatus.Countdown)]
    // Not even announced.
    [InlineData(1, 2, 5, "", "", true, ProgressionEventStatus.Active)]
    [InlineData(-3, -2, -1, "coast", "", true, ProgressionEventStatus.NoneOnline)]
    [InlineData(-3, -2, -1, "coast", "", false, ProgressionEventStatus.NoneOffline)]
    [InlineData(-2, -1, 5, "coast", "99.0", true, ProgressionEventStatus.NoAssetsOnline)]
    [InlineData(-2, -1, 5, "coast", "", false, ProgressionEventStatus.NoAssetsOffline)]
    [InlineData(-2, -1, 5, "", "99.0", true, ProgressionEventStatus.UpdateVersion)]
    [InlineData(-2, -1, 5, "", "0.1", true, ProgressionEventStatus.Active)]
    [InlineData(-2, -1, 5, "", "the next one", true, ProgressionEventStatus.Active)]
    public void An_event_can_be_shown_when_all_is_there(
        int announced, int starts, int ends, string bundle, string version, bool isOnline, ProgressionEventStatus expected)
    {
        var model = Event(1, announced: announced, starts: starts, ends: ends);
        (model.AssetBundleMain, model.MinimumSupportedVersion) = (bundle, version);
        Tell("first", model);
        // Set after Tell, so the document has been fetched and the connection bears on the status
        // alone.
        host.Web.Connection = isOnline ? Connection.LocalNetwork : Connection.None;
        Assert.Equal(expected, manager.GetEventStatus(manager.Events[1]));
    }

    [Fact]
    public void An_event_whose_description_is_lost_is_passed_over_until_the_server_is_asked()
    {
        Tell("first", Event(1), Event(2, priority: 9, levels: 3));
        manager.Events[2].SetLevelCompleted(0);
        // Deletes the description but not the progress, which is why event 2 is still counted
        // after the restart while the lower event 1 becomes current.
        SimpleStorage.Instance.Delete("ProgressionEvents/2/Data");
        host = host.Restart();
        manager = Start();
        Assert.Equal((1, 2), (manager.CurrentEvent!.State.Id, manager.Events.Count));
        Assert.Equal(ProgressionEventStatus.NoneOnline, manager.GetEventStatus(manager.Events[2]));

        // The address is the stored one, yet it has to be fetched again because a description is
        // missing. Index 1 shows that the level completed before the loss still counts.
        Tell("first");
        Assert.Equal((2, 1), (manager.CurrentEvent!.State.Id, manager.CurrentEvent.CurrentLevelIndex));
    }

    [Theory]
    [InlineData("2026-03-02T00:00:00", 0)]
    // The same on every clock of the world.
    [InlineData("2026-03-02T00:00:00Z", 0)]
    // A moment, which each clock shows in its own way.
    [InlineData("2026-03-02T00:00:00+02:00", null)]
    public void Times_are_read_off_the_players_clock(string text, int? hour)
    {
        var model = JSON.Deserialize<ProgressionEventModel<string, string>>($$"""{"start_time": "{{text}}"}""")!;
        // Saved and loaded once more, because the hour has to survive storage as well as the first
        // reading.
        SimpleStorage.Instance.Save("model", model);
        var start = SimpleStorage.Instance.Load<ProgressionEventModel<string, string>>("model")!.StartTime;
        // A null hour stands for a result that depends on the machine's zone: midnight at +02:00
        // is 22:00 UTC on the day before, converted here to local time.
        Assert.Equal(hour ?? TimeZoneInfo.ConvertTimeFromUtc(new(2026, 3, 1, 22, 0, 0), TimeZoneInfo.Local).Hour, start.Hour);
    }

    static Manager Start()
    {
        var manager = new Manager();
        manager.Init();
        return manager;
    }

    /// <summary>Times in days from now.</summary>
    ProgressionEventModel<string, string> Event(int id, int priority = 1, int levels = 1, int announced = -2, int starts = -1, int ends = 5) => new()
    {
        Id = id,
        Priority = priority,
        CountdownStartTime = Now.AddDays(announced),
        StartTime = Now.AddDays(starts),
        EndTime = Now.AddDays(ends),
        Levels = [.. Enumerable.Range(0, levels).Select(number => new ProgressionEventLevel<string> { Number = number, Rewards = [new() { InternalId = "gift" }] })],
    };

    /// <summary>
    /// Without events it registers no answer and just repeats the init call for that address. The
    /// events carry the document's name as Config, which shows later where a description came from.
    /// </summary>
    void Tell(string document, params ProgressionEventModel<string, string>[] events)
    {
        foreach (var model in events) model.Config = document;
        // The null at the end puts an empty entry into each served list, so the tests also rely on
        // the manager passing over it.
        if (events.Length > 0)
            host.Web.On("GET", Server + document, _ => WebAnswer.Received(200, JsonConvert.SerializeObject(new { events = events.Append(null) })));
        host.Complete(manager.HandleInitCall(new()
        {
            Configs = new() { ["progression_events"] = new() { Url = Server + document } },
        }));
    }

    sealed class Manager : ProgressionEventManager<string, string, ProgressionEvent<string, string>>
    {
        /// <summary>
        /// Listens before Init can run, so updates raised during Init are counted too.
        /// </summary>
        public Manager() : base(new()) => EventsUpdated += () => Updates++;

        public int Updates { get; set; }

        /// <summary>
        /// Filled by the two overrides below in the order of their calls, as in "start 1", "end 1".
        /// </summary>
        public List<string> Told { get; } = [];

        protected override void EvenBecameActive(int eventId) => Told.Add($"start {eventId}");

        protected override void EventBecameInactive(int eventId) => Told.Add($"end {eventId}");
    }
}
