/*
 * Checks the way of an event from logging through a queue in a file to the requests sent to
 * /events/log. Most tests script the server's answers on a TestHost, start the platform, log
 * events through SDK.Analytics and advance time. They then look at two places: Batches and Events
 * parse the bodies of the recorded requests, and StoredQueue opens the queue file to see what
 * still waits. Restarted hosts show what outlives the end of a run, whether orderly or by a kill.
 * Answers must be set before the time in which the requests are due.
 */
using System.Text;
using Engine;
using Newtonsoft.Json.Linq;

namespace Halvark.Tests;

public class UploadTests
{
    /// <summary>
    /// Has to be the name the platform itself uses, since StoredQueue, the damaged file and the
    /// check of file permissions all go to this path.
    /// </summary>
    const string FileName = "kvq_analytics_binary_queue";

    static readonly WebAnswer Accepted = WebAnswer.Received(200, "{}");

    [Fact]
    public void Events_wait_for_the_session_and_for_others_and_travel_in_batches()
    {
        using var host = new TestHost();
        // The token contains a quotation mark, so the batch is valid JSON only if the token is
        // escaped when it is written into the body.
        host.Answer("/install_init", WebAnswer.Received(200, """{"token": "to\"ken"}"""));
        host.Answer("/events/log", Accepted);
        host.StartPlatform();
        for (var i = 0; i < 120; i++) SDK.Analytics.LogEvent("Tap", new() { ["number"] = i });

        // Nothing leaves within 1.9 seconds, although 120 events are more than two full batches.
        // One second later all of them have gone.
        host.Advance(1.9);
        Assert.Empty(Batches(host));
        host.Advance(1);

        var batches = Batches(host);
        // Only the first two batches are full. The rest, 20 taps and the platform's own events,
        // follows after them.
        Assert.Equal([50, 50], batches[..2].Select(batch => batch["events"]!.Count()));
        // The numbers must come in the order of logging across the borders of batches. The filter
        // removes the events that the platform logs by itself.
        Assert.Equal(Enumerable.Range(0, 120), Events(host).Where(e => (string?)e["name"] == "Tap").Select(e => (int)e["payload"]!["number"]!));
        Assert.Equal("to\"ken", (string?)batches[0]["token"]);
        Assert.Equal(0, new StoredQueue(host).Count);
    }

    [Fact]
    public void A_record_has_its_form()
    {
        // The fixed time zone makes the expected created_at the same on every machine.
        using var host = new TestHost(new() { TimeZone = TimeZoneInfo.Utc });
        host.Answer("/install_init", WebAnswer.Received(200, """{"token": "t"}"""));
        host.Answer("/events/log", Accepted);
        Device.Current.AppVersion = "1.2.3";
        host.StartPlatform();
        SDK.Analytics.Subgame = "goals";
        // The payload gathers the kinds of values with their own notation: NaN, which JSON lacks
        // as a number, becomes the text "NaN", and a null stays in the record as null.
        SDK.Analytics.LogEvent("Level", "reason", "win", "Daily", "Game_Screen", new() { ["speed"] = double.NaN, ["share"] = 0.5f, ["lives"] = 3, ["hard"] = true, ["hint"] = null });
        host.Advance(3);

        // The raw text is compared here, because parsing would hide the exact spacing and the
        // order of the outer fields.
        var sent = Encoding.UTF8.GetString(host.Web.Requests.Last(request => request.Url.EndsWith("/events/log")).Body!);
        Assert.StartsWith("""{ "wifi" : true, "token" : "t", "events" : [{"id":""", sent);
        Assert.EndsWith("}] }", sent);
        var record = Events(host).Single(e => (string?)e["name"] == "Level");
        // The id depends on how many events the platform logged before this one, so it is replaced
        // by a fixed number before the comparison.
        record["id"] = 7;
        Assert.Equal(
            """{"id":7,"name":"Level","game_type":"Daily","screen_name":"Game_Screen","argument_type":"reason","argument_value":"win","subgame":"goals","payload":{"speed":"NaN","share":0.5,"lives":3,"hard":true,"hint":null},"created_at":"2026-03-02T12:00:00.0000000Z","app_version":"1.2.3","offline":false,"session_id":1}""",
            record.ToString(Newtonsoft.Json.Formatting.None));
    }

    [Fact]
    public void Events_of_the_pipeline_arrive_the_same_way()
    {
        using var host = new TestHost();
        host.Answer("/install_init", WebAnswer.Received(200, """{"token": "t"}"""));
        host.Answer("/events/log", Accepted);
        host.StartPlatform();
        SDK.GetModule<IAnalytics>()!.SendScreenShownEvent("Shop", "Home");
        SDK.GetModule<IAnalytics>()!.SendGameSuspendEvent();
        // The suspend event is not sent within 14 seconds, but it is within 17.
        host.Advance(14);
        Assert.DoesNotContain(Events(host), e => (string?)e["name"] == "Game_Suspend");
        host.Advance(3);

        var events = Events(host);
        var shown = events.Single(e => (string?)e["name"] == "Screen_Shown");
        Assert.Equal(("Home", """{"source":"Shop"}"""), ((string?)shown["screen_name"], shown["payload"]!.ToString(Newtonsoft.Json.Formatting.None)));
        // An event without parameters carries a JSON null as payload, not an empty object.
        Assert.Equal(JTokenType.Null, events.Single(e => (string?)e["name"] == "Game_Suspend")["payload"]!.Type);
        // Events of the pipeline and those logged directly share one sequence of ids, so none may
        // occur twice.
        Assert.Equal(events.Count, events.Select(e => (int)e["id"]!).Distinct().Count());
    }

    [Fact]
    public void What_the_server_did_not_get_waits_over_restarts_and_comes_in_order()
    {
        // No answer is set for the server in the first two runs, so "One" and "Two" have to
        // survive in the file, each through another restart.
        using var first = new TestHost().StartPlatform();
        SDK.Analytics.LogEvent("One");
        first.Advance(60);

        using var second = first.Restart(killed: true).StartPlatform();
        SDK.Analytics.LogEvent("Two");
        second.Advance(60);

        using var third = second.Restart();
        // The first attempt is refused with 503 and the next accepted, so the same events are sent
        // twice.
        third.Answer("/events/log", WebAnswer.Received(503, ""), Accepted);
        third.StartPlatform();
        SDK.Analytics.LogEvent("Three");
        // After 29 seconds there is still only the refused batch. The second attempt comes within
        // the next 3 seconds.
        third.Advance(29);
        Assert.Single(Batches(third));
        third.Advance(3);

        var names = Events(third).Select(e => (string)e["name"]!).Where(name => name is "One" or "Two" or "Three");
        Assert.Equal(["One", "Two", "Three", "One", "Two", "Three"], names);
        var accepted = Batches(third)[1]["events"]!.Select(e => (int)e["id"]!).ToList();
        // Distinct keeps the order and drops repeats, so the lists are equal only if no id was
        // given twice over the three runs.
        Assert.Equal(accepted.Distinct(), accepted);
    }

    [Fact]
    public void What_the_server_has_taken_just_before_the_end_is_not_sent_again()
    {
        using var first = new TestHost();
        first.Answer("/install_init", WebAnswer.Received(200, """{"token": "t"}"""));
        first.Answer("/events/log", Accepted);
        first.StartPlatform();
        SDK.Analytics.LogEvent("One");
        while (Batches(first).Count == 0) first.Frame(0.02);

        // The restart comes right after the frame in which the request is first seen. The accepted
        // events must be gone from the file even with so little time left.
        using var second = first.Restart();
        Assert.Equal(0, new StoredQueue(second).Count);
    }

    [Fact]
    public void A_kill_leaves_no_event_whose_id_is_given_again()
    {
        using var host = new TestHost();
        // The first function is the work to be interrupted, the second starts another host from
        // the options it is given and reports two facts: whether "One" arrived and whether all ids
        // differ. The event may be missing or present depending on the moment of the kill, but the
        // ids must differ in both outcomes.
        KillPoints.Check(host, () =>
        {
            host.StartPlatform();
            SDK.Analytics.LogEvent("One");
            host.Advance(3);
        }, options =>
        {
            using var next = new TestHost(options);
            next.Answer("/install_init", WebAnswer.Received(200, """{"token": "t"}"""));
            next.Answer("/events/log", Accepted);
            next.StartPlatform().Advance(5);
            var events = Events(next);
            return (events.Exists(e => (string?)e["name"] == "One"), events.Select(e => (int)e["id"]!).Distinct().Count() == events.Count);
        }, before: (false, true), after: (true, true));
    }

    /// <summary>The file is read beside the frames, and reports that it was.</summary>
    [Fact]
    public void The_first_events_ever_wait_for_the_session()
    {
        using var host = new TestHost(new() { WorksBesideFrames = true });
        // The token comes with a delay of 1, so events are ready before it. A batch sent too early
        // would lack it.
        host.Web.On("POST", PlatformHost.Server + "/install_init", _ => WebAnswer.Received(200, """{"token": "t"}"""), delay: 1);
        var sent = new TaskCompletionSource<string>();
        host.Web.On("POST", PlatformHost.Server + "/events/log", request =>
        {
            // Later batches call this handler again. TrySetResult ignores them, where SetResult
            // would throw, so the first body is the one examined.
            sent.TrySetResult(Encoding.UTF8.GetString(request.Body!));
            return Accepted;
        });
        host.StartPlatform();
        Assert.Contains("\"token\" : \"t\"", host.Complete(sent.Task));
    }

    [Fact]
    public void Of_events_that_nobody_takes_the_newest_stay()
    {
        // Goes 100 beyond the limit, so that something has to be dropped.
        const int many = EventUpload.MostWaiting + 100;
        using var host = new TestHost();
        host.Answer("/install_init", WebAnswer.Received(200, """{"token": "t"}"""));
        // The delay of 20 keeps a batch under way while the taps are logged, as only 5 seconds
        // have passed by then.
        host.Web.On("POST", PlatformHost.Server + "/events/log", _ => WebAnswer.Received(503, ""), delay: 20);
        host.StartPlatform().Advance(5);

        // The oldest are on their way, and are not taken: none may go before that is known.
        for (var i = 0; i < many; i++) SDK.Analytics.LogEvent("Tap", new() { ["number"] = i });
        // The limit may be exceeded for as long as the answer is open.
        Assert.True(new StoredQueue(host).Count >= many);
        // By now the refusal is known and the surplus has been removed.
        host.Advance(60);

        // On a busy machine a report of the slow file takes a place, too.
        Assert.InRange(new StoredQueue(host).Count, EventUpload.MostWaiting - 1, EventUpload.MostWaiting);

        host.Answer("/events/log", Accepted);
        host.Advance(60);
        Assert.Equal(0, new StoredQueue(host).Count);
        // The last tap still has the highest number, so the places were made by dropping older
        // events.
        Assert.Equal(many - 1, (int)Events(host).Last(e => (string?)e["name"] == "Tap")["payload"]!["number"]!);
        // The owner alone may read and write the file. File.GetUnixFileMode is not supported on
        // Windows, hence the condition.
        if (!OperatingSystem.IsWindows()) Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(Path.Combine(host.App.Files.DataFolder, FileName)));
    }

    /// <summary>The end of a session is told at the next start, before the file of the events is open.</summary>
    [Fact]
    public void The_end_of_a_session_belongs_to_that_session()
    {
        using var first = new TestHost().StartPlatform();
        first.Advance(10);

        // The kill keeps the first run from reporting its own end, so the next start has to do it.
        using var second = first.Restart(killed: true);
        // 400 seconds pass before the platform starts again, and that start opens session 2. The
        // late Session_End must carry number 1 and stand before the new Session_Start.
        second.Frame(400);
        second.Answer("/events/log", Accepted);
        second.StartPlatform().Advance(3);

        Assert.Equal(
            [("Session_Start", 1), ("Session_End", 1), ("Session_Start", 2)],
            Events(second).Where(e => (string?)e["name"] is "Session_Start" or "Session_End").Select(e => ((string)e["name"]!, (int)e["session_id"]!)));
    }

    [Fact]
    public void Banners_wait_for_other_events()
    {
        using var host = new TestHost();
        host.Answer("/install_init", WebAnswer.Received(200, """{"token": "t"}"""));
        host.Answer("/events/log", Accepted);
        // Gives the events of the start time to leave, so that the count taken next stays still
        // until something new is sent.
        host.StartPlatform().Advance(30);
        var before = Batches(host).Count;

        SDK.Analytics.LogEvent("Ad_Impression_Banner");
        host.Advance(60);
        Assert.Equal(before, Batches(host).Count);

        SDK.Analytics.LogEvent("Tap");
        host.Advance(14);
        Assert.Equal(before, Batches(host).Count);
        host.Advance(2);
        // Both travel in one batch, the banner first: it was still waiting when the tap took it
        // along some 15 seconds after being logged.
        Assert.Equal(["Ad_Impression_Banner", "Tap"], Batches(host)[^1]["events"]!.Select(e => (string?)e["name"]));
    }

    /// <summary>
    /// The limits are inclusive: 255 characters for the name, 32 for the screen and 24 for the
    /// subgame. Each further row exceeds just one of them by one character.
    /// </summary>
    [Theory]
    [InlineData(255, 32, 24, true)]
    [InlineData(256, 32, 24, false)]
    [InlineData(255, 33, 24, false)]
    [InlineData(255, 32, 25, false)]
    public void What_the_server_would_refuse_is_not_kept(int name, int screen, int subgame, bool isKept)
    {
        using var host = new TestHost().StartPlatform();
        host.Advance(1);
        // The platform's own events are in the file too, so the difference counts, not the total.
        var before = new StoredQueue(host).Count;
        SDK.Analytics.LogEvent(new Event { Name = new('n', name), ScreenName = new('s', screen), Subgame = new('g', subgame) });

        Assert.Equal(isKept ? 1 : 0, new StoredQueue(host).Count - before);
        // A refused event leaves exactly one line in the error log; a kept one leaves none.
        Assert.Equal(isKept ? 0 : 1, host.Texts(LogKind.Error).Count(line => line.EndsWith("characters limit. Event will not be logged")));
    }

    /// <summary>Among them what earlier versions of the game have written.</summary>
    [Fact]
    public void Old_and_unreadable_elements_do_not_hold_up_the_others()
    {
        using var host = new TestHost();
        // The elements are written before the platform starts, so it finds them as the remains of
        // an earlier run.
        var queue = new StoredQueue(host);
        // A lone byte 0 cannot be read as an event. It still takes its place in the batch, as the
        // entry whose name is null.
        queue.Add(writer => writer.Write((byte)0));
        queue.Add(writer =>
        {
            // An element starts with a byte for its form: 5 stores field by field, 7 stores JSON
            // text. In this order "Old" becomes the name, "0.9" the app version, "a" and "b" the
            // payload, "then" the time, true the offline flag and 4 the session.
            foreach (var part in new object[] { (byte)5, (byte)1, "Old", "0.9", 1, "a", "b", "then", true, 4 }) Write(writer, part);
            foreach (var text in new[] { "Daily", null, "reason", "win", null })
            {
                // A flag says whether a text follows, so a null takes one byte and no text. The
                // five are game type, screen, argument type, argument value and subgame.
                writer.Write(text != null);
                if (text != null) writer.Write(text);
            }

            // Comes last in this form and turns up as the id of the record.
            writer.Write(77);
        });
        // Broken JSON must not get into a batch, which it would spoil for all others. "New"
        // follows "Old" directly in the result, so this element is left out.
        queue.Add(writer =>
        {
            writer.Write((byte)7);
            writer.Write("{broken");
        });
        queue.Add(writer =>
        {
            writer.Write((byte)7);
            writer.Write("""{"name":"New"}""");
        });
        host.Answer("/install_init", WebAnswer.Received(200, """{"token": "t"}"""));
        host.Answer("/events/log", Accepted);
        host.StartPlatform().Advance(4);

        var events = Events(host);
        Assert.Equal([null, "Old", "New"], events.Take(3).Select(e => (string?)e["name"]));
        Assert.Equal(
            """{"id":77,"name":"Old","game_type":"Daily","screen_name":null,"argument_type":"reason","argument_value":"win","subgame":null,"payload":{"a":"b"},"created_at":"then","app_version":"0.9","offline":true,"session_id":4}""",
            events[1].ToString(Newtonsoft.Json.Formatting.None));
        // The unreadable elements have left the file as well, so they are not tried again at each
        // start.
        Assert.Equal(0, new StoredQueue(host).Count);

        static void Write(BinaryWriter writer, object value)
        {
            // The type decides the width: a byte or bool takes one byte, an int four, and a string
            // is preceded by its length. A 1 written with the wrong type would shift everything
            // after it.
            if (value is byte or bool) writer.Write(Convert.ToByte(value));
            else if (value is int number) writer.Write(number);
            else writer.Write((string)value);
        }
    }

    [Fact]
    public void A_damaged_file_is_reported_and_begun_anew()
    {
        using var host = new TestHost();
        // The text is too short to be read as a queue, which is where the EndOfStreamException in
        // the report comes from.
        File.WriteAllText(Path.Combine(host.App.Files.DataFolder, FileName), "no queue");
        host.Answer("/install_init", WebAnswer.Received(200, """{"token": "t"}"""));
        host.Answer("/events/log", Accepted);
        host.StartPlatform().Advance(3);

        var report = Events(host).Single(e => (string?)e["name"] == "Analytics_LoadQueue_Exception");
        Assert.Equal("EndOfStreamException", (string?)report["payload"]!["exception"]);
        Assert.Equal(0, new StoredQueue(host).Count);
    }

    /// <summary>Without those of the adverts, which travel on their own.</summary>
    static List<JObject> Batches(TestHost host) =>
    [
        .. host.Web.Requests
            .Where(request => request.Url.EndsWith("/events/log"))
            .Select(request => JSON.DeserializeObject(Encoding.UTF8.GetString(request.Body!)))
            .Where(batch => batch["events"]!.Any(e => ((string?)e["name"])?.StartsWith("Ad_") != true)),
    ];

    /// <summary>
    /// Reads the requests and not the answers, so an event that was refused and sent again appears
    /// twice.
    /// </summary>
    static List<JToken> Events(TestHost host) => [.. Batches(host).SelectMany(batch => batch["events"]!)];

    /// <summary>The file as someone else sees it.</summary>
    sealed class StoredQueue
    {
        readonly BinaryQueue queue;

        public StoredQueue(TestHost host)
        {
            queue = new(Path.Combine(host.App.Files.DataFolder, FileName));
            // The file is opened when the object is created, so tests make a new one for each look
            // at it.
            queue.Initialize();
        }

        public int Count
        {
            get
            {
                var count = 0;
                queue.ForEach(_ => count++);
                return count;
            }
        }

        public void Add(Action<BinaryWriter> write)
        {
            var element = new MemoryStream();
            // BinaryWriter passes its data straight to the memory stream, so the bytes are
            // complete without a flush.
            write(new(element));
            queue.Add(element.ToArray());
        }
    }
}
