/*
 * Checks that preferences outlive a normal end, a kill, damaged files and a slow or blocked disk.
 * Most tests save through one host, alter the files beside the data folder, and read the values
 * through a second host from Restart. With killed: true, values that were not saved are lost; a
 * plain Restart saves them first. The store is preferences.json, with the save before it in
 * preferences.previous.json, a new one in preferences.json.new, and unreadable ones under numbered
 * damaged names.
 */
namespace Engine.Tests.Storage;

public sealed class PreferencesTests : IDisposable
{
    readonly TestHost host = new();

    string Folder => Path.GetDirectoryName(host.App.Files.DataFolder)!;

    string Saved => Path.Combine(Folder, "preferences.json");

    public void Dispose() => host.Dispose();

    [Fact]
    public void Every_value_comes_back_as_it_was_saved()
    {
        var preferences = host.App.Preferences;
        preferences.Set("int", int.MinValue);
        preferences.Set("float", 0.1f);
        preferences.Set("whole", 3f);
        preferences.Set("odd", float.NegativeInfinity);
        // A text that looks like a date must come back letter for letter.
        preferences.Set("date", "2026-03-02T12:00:00.0000000Z");
        preferences.Set("text", "{\"a\": \"żółć\n\"}");
        preferences.Set("gone", 1);
        preferences.Delete("gone");
        preferences.Save();
        host.Frame(0.1);
        // Set after the last save, so the kill must lose it.
        preferences.Set("late", 1);

        using var next = host.Restart(killed: true);
        preferences = next.App.Preferences;
        Assert.Equal(int.MinValue, preferences.Get("int", 0));
        Assert.Equal((0.1f, 3f, float.NegativeInfinity), (preferences.Get("float", 0f), preferences.Get("whole", 0f), preferences.Get("odd", 0f)));
        Assert.Equal("2026-03-02T12:00:00.0000000Z", preferences.Get("date", null));
        Assert.Equal("{\"a\": \"żółć\n\"}", preferences.Get("text", null));
        Assert.False(preferences.Has("gone"));
        Assert.False(preferences.Has("late"));
        // A value of another type is none.
        Assert.Equal((7, "none"), (preferences.Get("text", 7), preferences.Get("int", "none")));
    }

    [Fact]
    public void What_is_saved_while_the_window_is_minimised_is_there_after_a_crash()
    {
        // Saving must go on while the host is paused, as the kill below leaves no later chance.
        host.Pause(true);
        host.Frame(0.1);
        host.App.Preferences.Set("coins", 3);
        host.App.Preferences.Save();
        host.Frame(0.1);
        using var next = host.Restart(killed: true);
        Assert.Equal(3, next.App.Preferences.Get("coins", 0));
    }

    [Fact]
    public void A_normal_end_saves_without_being_asked()
    {
        host.Frame(0.1);
        host.App.Preferences.Set("coins", 5);
        using var next = host.Restart();
        Assert.Equal(5, next.App.Preferences.Get("coins", 0));
    }

    [Theory]
    [InlineData("preferences.json")]
    [InlineData("preferences.previous.json")]
    public void The_last_save_waits_for_a_program_that_holds_a_file_for_a_moment(string name)
    {
        host.App.Preferences.Set("coins", 4);
        // Waits until the value 4 is on disk, so the restart can only find 5 if the last save got
        // through.
        Assert.True(host.Complete(host.App.Preferences.WhenSaved()));
        host.App.Preferences.Set("coins", 5);
        // A folder in the place of the file stands for such a program.
        var held = Path.Combine(Folder, name);
        // Does nothing if the file is missing, so both names can be treated alike.
        File.Delete(held);
        Directory.CreateDirectory(held);
        // A thread of its own: on a busy machine a timer comes too late.
        new Thread(() =>
        {
            Thread.Sleep(150);
            Directory.Delete(held);
        }).Start();
        // The normal end tries to save while the folder still blocks the name, and has to keep
        // trying until the thread removes it after 150 milliseconds.
        using var next = host.Restart();
        Assert.Equal(5, next.App.Preferences.Get("coins", 0));
    }

    /// <summary>Only the last save is lost, which a power cut may have left in any state.</summary>
    [Theory]
    [InlineData("")]
    [InlineData("\0\0\0\0")]
    [InlineData("{\"coins\": 5")]
    [InlineData("[5]")]
    public void A_damaged_store_is_kept_aside_and_the_one_before_it_is_used(string text)
    {
        // Two saves are needed: the second moves 3 into the previous file, and the damage below
        // then hits 4.
        SaveCoins(host, 3);
        SaveCoins(host, 4);
        File.WriteAllText(Saved, text);
        // The name with number 1 is taken, so the damaged store must go to number 2 and leave this
        // one alone.
        File.WriteAllText(Path.Combine(Folder, "preferences.damaged-1.json"), "an older one");

        using var next = host.Restart(killed: true);
        Assert.Equal(3, next.App.Preferences.Get("coins", 0));
        Assert.Contains(next.Log, line => line.Kind == LogKind.Error);
        // Saving must work again after the recovery, without touching the damaged copy.
        SaveCoins(next, 5);
        Assert.Equal(text, File.ReadAllText(Path.Combine(Folder, "preferences.damaged-2.json")));
        Assert.Contains("\"coins\": 5", File.ReadAllText(Saved));
    }

    /// <summary>
    /// A list, an object, null and a number too large for 64 bits are not usable values. Each is
    /// dropped, while its neighbours before and after it are still read.
    /// </summary>
    [Theory]
    [InlineData("[5, {}]")]
    [InlineData("{\"a\": 1}")]
    [InlineData("null")]
    [InlineData("99999999999999999999")]
    public void A_single_odd_value_costs_only_itself(string value)
    {
        File.WriteAllText(Saved, $$"""{"level": 12, "odd": {{value}}, "coins": 5}""");
        using var next = host.Restart(killed: true);
        var preferences = next.App.Preferences;
        Assert.Equal((12, 5, false), (preferences.Get("level", 0), preferences.Get("coins", 0), preferences.Has("odd")));
    }

    [Fact]
    public void A_kill_while_the_store_is_replaced_loses_no_more_than_that_save()
    {
        SaveCoins(host, 3);
        // Leaves the folder as a kill in the middle of replacing would: no store, the last good
        // one under the previous name and a half-written new one.
        File.Move(Saved, Path.Combine(Folder, "preferences.previous.json"));
        File.WriteAllText(Saved + ".new", "{\"coins\"");

        using var next = host.Restart(killed: true);
        Assert.Equal(3, next.App.Preferences.Get("coins", 0));
        // This state is expected after a kill, so it is not reported as damage.
        Assert.Empty(next.Log);
    }

    [Fact]
    public void A_store_that_another_program_holds_stops_the_start_and_stays()
    {
        SaveCoins(host, 3);
        // A locked file is not a damaged one. Falling back to older values here could later
        // overwrite good ones, so the start fails and the file stays as it is.
        using (new FileStream(Saved, FileMode.Open, FileAccess.ReadWrite, FileShare.None))
            Assert.Throws<StartFailure>(() => host.Restart(killed: true));

        using var next = host.Restart(killed: true);
        Assert.Equal(3, next.App.Preferences.Get("coins", 0));
    }

    [Fact]
    public void A_second_copy_of_the_program_does_not_start()
    {
        // Without a waiting time, a second Take fails at once while the first is held.
        using (DataLock.Take(Folder)) Assert.Throws<StartFailure>(() => DataLock.Take(Folder));
        var ending = DataLock.Take(Folder)!;
        // The variable keeps the timer alive until it fires, which frees the lock after 200
        // milliseconds; the next Take waits up to 30 seconds for that.
        using var end = new Timer(_ => ending.Dispose(), null, 200, Timeout.Infinite);
        using var free = DataLock.Take(Folder, TimeSpan.FromSeconds(30));
        Assert.NotNull(free);
        // No folder can be made below /dev/null; Take then gives null instead of failing.
        Assert.Null(DataLock.Take("/dev/null/folder"));
    }

    [Fact]
    public void What_cannot_be_saved_is_said_once_and_saved_when_it_can()
    {
        // A folder in the place of the new file stands for a full or read-only disk.
        Directory.CreateDirectory(Saved + ".new");
        host.App.Preferences.Set("coins", 1);
        // Each attempt reports false to whoever waits, but three failures put a single error into
        // the log.
        for (var i = 0; i < 3; i++) Assert.False(host.Complete(host.App.Preferences.WhenSaved()));
        Assert.Single(host.Log, line => line.Kind == LogKind.Error);
        Directory.Delete(Saved + ".new");
        // No new Save is asked for: the store tries again by itself within these 11 seconds of
        // game time.
        host.Advance(11);
        Assert.Contains("coins", File.ReadAllText(Saved));
        // On Unix only the owner may read and write the store.
        if (!OperatingSystem.IsWindows()) Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(Saved));
    }

    [Fact]
    public void On_a_slow_disk_no_frame_waits_and_no_value_gets_ahead_of_an_earlier_file()
    {
        using var slow = new TestHost(new() { WorksBesideFrames = true });
        slow.Frame(0.1);
        var store = Path.Combine(Path.GetDirectoryName(slow.App.Files.DataFolder)!, "preferences.json");
        var (behind, steps) = ("", 0);
        // The event is static, so the handler has to be removed again below or it would go on
        // counting for other tests.
        WholeFile.Stepped += Count;
        using (var writes = new FrameWrites())
        {
            for (var coins = 1; coins <= 9; coins++)
            {
                // Asked for before 5 is set, but in the same frame, so that save already carries
                // 5. The read queued behind it must find 5 in the store, not a later count,
                // although the loop goes on to 9 without waiting.
                if (coins == 5) slow.App.Preferences.Save(() => slow.App.Files.InTurn(() => { behind = File.ReadAllText(store); }));
                SaveCoins(slow, coins);
            }

            // Whoever waits for the store has what is saved behind it, too.
            var isLastSaved = false;
            // The pause makes the queued work slow, so a WhenSaved that did not wait for it would
            // find the flag still false.
            slow.App.Preferences.Save(() => slow.App.Files.InTurn(() => { Thread.Sleep(100); isLastSaved = true; }));
            Assert.True(slow.Complete(slow.App.Preferences.WhenSaved()) && isLastSaved);
            Assert.Empty(writes.Names);
        }

        WholeFile.Stepped -= Count;
        Assert.Contains("\"coins\": 5", behind);
        Assert.Contains("\"coins\": 9", File.ReadAllText(store));
        // What nobody waits for is not written: there are three steps for each file.
        Assert.InRange(steps / 3, 2, 5);

        // Counts the steps of the store alone. Nine saves may lead to between two and five written
        // files.
        void Count(string path) => steps += path == store ? 1 : 0;
    }

    /// <summary>
    /// The frame after Save gives the save its turn; tests that kill the host right afterwards
    /// depend on it.
    /// </summary>
    static void SaveCoins(TestHost host, int count)
    {
        host.App.Preferences.Set("coins", count);
        host.App.Preferences.Save();
        host.Frame(0.1);
    }
}
