/*
 * Checks what is written to disk and what comes back: SimpleStorage with its earlier copy of each
 * file, the cache of fetched data, encrypted files, daily files, lenient JSON reading and the
 * typed helpers over preferences. The storage tests save, spoil or block a file, and then read in
 * the same run or after a restart. A read in the same run may be answered from memory, so a
 * restart is what proves that something reached the disk. Settings, at the end, is the sample
 * object with defaults that the JSON tests read into.
 */
using Engine;
using Halvark.LiveOpsClient;

namespace Halvark.Tests;

public class StorageTests
{
    [Fact]
    public void Values_are_read_as_they_were_saved_and_broken_ones_give_the_default()
    {
        using var host = new TestHost(new() { ExpectsExceptions = true });
        var store = SimpleStorage.Instance;
        store.Save("levels/counter", 5);
        Assert.Equal(5, store.Load("levels/counter", 0));
        // The value is wrapped in an object together with the time of saving; the pattern fixes
        // this stored form.
        Assert.Matches("""^\{"value":5,"savedAt":".*Z?"\}$""", File.ReadAllText(store.FilePathForKey("levels/counter")));

        // There was only one save, so no earlier copy can step in and the caller's 7 is returned.
        File.WriteAllText(store.FilePathForKey("levels/counter"), "{");
        Assert.Equal(7, store.Load("levels/counter", 7));
        Assert.Contains($"[KVQSDK] Failed to deserialize json file \"{store.FilePathForKey("levels/counter")}\"", host.Texts(LogKind.Error));

        store.Delete("levels/counter");
        Assert.Equal(7, store.Load("levels/counter", 7));
    }

    /// <summary>
    /// The last text begins with a complete object and has one brace too many. It must count as
    /// damaged too, instead of giving 5.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("\0\0\0\0")]
    [InlineData("{\"value\": 5")]
    [InlineData("{\"value\": 5}}")]
    public void A_damaged_file_costs_the_last_save_only(string text)
    {
        using var host = new TestHost(new() { ExpectsExceptions = true });
        var store = SimpleStorage.Instance;
        var path = store.FilePathForKey("counter");
        // Two saves leave 4 in the file and 3 as the copy before it, which is what a damaged file
        // falls back to.
        for (var i = 3; i <= 4; i++) store.Save("counter", i);
        File.WriteAllText(path, text);
        Assert.Equal(3, store.Load<int>("counter"));

        // The damaged one does not take the place of the good one before it.
        store.Save("counter", 5);
        File.Delete(path);
        Assert.Equal(3, store.Load<int>("counter"));
    }

    [Fact]
    public void What_was_deleted_does_not_come_back()
    {
        using var host = new TestHost();
        var store = SimpleStorage.Instance;
        // Saving twice makes an earlier copy, so deleting has to remove that as well or the 3
        // would come back.
        for (var i = 3; i <= 4; i++) store.Save("counter", i);
        store.Delete("counter");
        Assert.Equal(0, store.Load<int>("counter"));

        for (var i = 3; i <= 4; i++) store.Save("counter", i);
        store.DeleteAll();
        Assert.Equal(0, store.Load<int>("counter"));
    }

    [Fact]
    public void On_a_full_disk_the_game_goes_on_and_saves_once_it_can()
    {
        using var host = new TestHost();
        var store = SimpleStorage.Instance;
        // A file in the place of the folder stands for a disk that takes nothing.
        File.WriteAllText(store.SavePath, "");
        store.Save("gone", 1);
        for (var i = 0; i < 3; i++) store.Save("counter", i);
        // While nothing can be written, reads are answered with the last value saved. The failed
        // saves and the delete together log a single error.
        Assert.Equal(2, store.Load<int>("counter"));
        store.Delete("gone");
        Assert.Single(host.Texts(LogKind.Error));

        File.Delete(store.SavePath);
        // The waiting changes have to be written within these 11 seconds, without another call to
        // Save. The delete of "gone" must hold as well, so it reads 0 after the restart.
        host.Advance(11);
        using var again = host.Restart(killed: true);
        Assert.Equal((2, 0), (SimpleStorage.Instance.Load<int>("counter"), SimpleStorage.Instance.Load<int>("gone")));
    }

    [Fact]
    public void On_a_slow_disk_the_last_change_counts()
    {
        using var host = new TestHost(new() { WorksBesideFrames = true });
        host.Frame(0);
        var store = SimpleStorage.Instance;
        // The writes seen in this block must stay empty: saving and deleting may not touch the
        // disk from the frame itself, though reads already show the new state.
        using (var writes = new FrameWrites())
        {
            store.Save("old", 1);
            store.DeleteAll();
            for (var i = 0; i < 3; i++) store.Save("counter", i);
            store.Save("gone", 1);
            store.Delete("gone");
            host.Frame(0);
            Assert.Equal((0, 2, 0), (store.Load<int>("old"), store.Load<int>("counter"), store.Load<int>("gone")));
            Assert.Empty(writes.Names);
        }

        using var again = host.Restart();
        // On disk the changes must take effect in the order of the calls. If DeleteAll came after
        // the saves, the counter would be lost; if it came before "old", that value would return.
        Assert.Equal((0, 2, 0), (SimpleStorage.Instance.Load<int>("old"), SimpleStorage.Instance.Load<int>("counter"), SimpleStorage.Instance.Load<int>("gone")));
    }

    [Fact]
    public void What_can_be_fetched_again_keeps_nothing_else_waiting_and_only_its_last_state_is_written()
    {
        using var host = new TestHost(new() { WorksBesideFrames = true });
        host.Frame(0);
        using var disk = new ManualResetEventSlim();
        // This holds up the background work until the event is set, like a disk that is very slow.
        // The limit of 30 seconds keeps a failing test from hanging.
        host.App.Background.Do(() => { disk.Wait(TimeSpan.FromSeconds(30)); });
        var catalogue = new FileDataCache<string>("catalogue", new());
        foreach (var state in (string[])["first", "second", "last"]) catalogue.CacheData(state);
        SimpleStorage.Instance.Save("won", 5);
        // The save of "won" finishes while the background work is still held up, so it cannot be
        // waiting behind the catalogue.
        Assert.True(host.Complete(host.App.Preferences.WhenSaved()));
        Assert.True(File.Exists(SimpleStorage.Instance.FilePathForKey("won")));
        Assert.Equal("last", catalogue.LoadData());
        Assert.False(disk.IsSet);

        disk.Set();
        using var again = host.Restart();
        Assert.Equal("last", new FileDataCache<string>("catalogue", new()).LoadData());
        // One file is expected: the cache leaves neither an earlier copy nor a temporary file
        // beside it.
        Assert.Equal(["catalogue.json"], Directory.GetFiles(Path.Combine(again.App.Files.DataFolder, "LiveOps")).Select(Path.GetFileName));
    }

    [Fact]
    public void An_encrypted_file_can_be_read_with_its_key_and_only_as_it_was_written()
    {
        using var host = new TestHost(new() { ExpectsExceptions = true });
        var path = Path.Combine(host.App.Files.DataFolder, "secret");
        // Before a key is set, writing throws instead of leaving a readable file.
        Assert.Throws<InvalidOperationException>(() => JSON.SerializeToEncryptedFile(path, "hidden"));

        FileEncryption.Current.Key = "first";
        JSON.SerializeToEncryptedFile(path, new Settings { Mode = "hidden" });
        Assert.Equal("hidden", JSON.DeserializeFromEncryptedFile<Settings>(path)!.Mode);
        Assert.DoesNotContain("hidden", File.ReadAllText(path));

        FileEncryption.Current.Key = "second";
        Assert.Null(JSON.DeserializeFromEncryptedFile<Settings>(path));

        // The right key is set again, so the single bit flipped in the last byte is the only
        // reason left for the null.
        FileEncryption.Current.Key = "first";
        var bytes = File.ReadAllBytes(path);
        bytes[^1] ^= 1;
        File.WriteAllBytes(path, bytes);
        Assert.Null(JSON.DeserializeFromEncryptedFile<Settings>(path));
    }

    [Fact]
    public void Daily_files_go_with_the_date()
    {
        using var host = new TestHost().StartPlatform();
        host.Advance(1);
        Storage.Daily.Save("tries", 3);

        using var sameDay = host.Restart().StartPlatform();
        sameDay.Advance(2);
        Assert.Equal(3, Storage.Daily.Load<int>("tries"));

        // One frame of twelve hours carries the clock into the next day, where the file of the day
        // before no longer counts.
        sameDay.Frame(12 * 3600);
        sameDay.Advance(2);
        Assert.Equal(0, Storage.Daily.Load<int>("tries"));
    }

    [Fact]
    public void One_odd_entry_does_not_cost_the_others()
    {
        using var host = new TestHost(new() { ExpectsExceptions = true });
        // The 5 is no object and is dropped. The other two entries survive their bad "Lives", and
        // the last, having no "Mode", keeps the constructor's "easy".
        const string Stored = """[{"Mode": "a", "Lives": "many"}, 5, {"Lives": [1, "x", 2]}]""";
        host.App.Preferences.Set("list", Stored);
        File.WriteAllText(Path.Combine(host.App.Files.DataFolder, "list"), Stored);

        foreach (var read in (List<Settings>?[])[PreferencesEx.GetObject<List<Settings>>("list"), JSON.DeserializeFromFile<List<Settings>>(Path.Combine(host.App.Files.DataFolder, "list"))])
            Assert.Equal(["a", "easy"], read!.Select(entry => entry.Mode));
        host.App.Preferences.Set("number", "\"x\"");
        Assert.Equal(7, PreferencesEx.GetObject("number", 7));
    }

    [Fact]
    public void Json_keeps_what_the_constructor_set_unless_the_text_says_otherwise()
    {
        var read = JSON.Deserialize<Settings>("""{"Lives": [1], "Since": "2026-03-02T00:00:00Z"}""")!;

        Assert.Equal("easy", read.Mode);
        // The list from the text replaces the default [3, 5]. Json.NET would by default add to the
        // existing list and give [3, 5, 1].
        Assert.Equal([1], read.Lives);
        Assert.Equal("2026-03-02T00:00:00Z", read.Since);
        Assert.Null(JSON.Deserialize<Settings>("""{"Mode": null}""")!.Mode);
    }

    [Fact]
    public void Preferences_keep_dates_flags_and_objects_in_their_stored_forms()
    {
        using var host = new TestHost(new() { ExpectsExceptions = true });
        var preferences = host.App.Preferences;
        var time = new DateTime(2024, 3, 5, 7, 8, 9, DateTimeKind.Utc);

        PreferencesEx.SetDateTime("date", time);
        Assert.Equal("2024-03-05T07:08:09.0000000Z", preferences.Get("date", ""));
        Assert.Equal(time, PreferencesEx.GetDateTime("date"));
        // This is a valid date but not in the stored form, so the default is returned.
        preferences.Set("date", "2024-01-01");
        Assert.Equal(time, PreferencesEx.GetDateTime("date", time));

        // A stored 2 reads as false even with a default of true; the default is only for a missing
        // key.
        preferences.Set("flag", 2);
        Assert.False(PreferencesEx.GetBool("flag", true));
        Assert.True(PreferencesEx.GetBool("none", true));

        preferences.Set("list", "no json");
        Assert.Equal([4], PreferencesEx.GetObject<int[]>("list", [4])!);
        // A failed read must leave the stored text untouched.
        Assert.Equal("no json", preferences.Get("list", ""));
    }

    [Fact]
    public void A_renamed_key_does_not_replace_a_newer_value()
    {
        using var host = new TestHost();
        var preferences = host.App.Preferences;
        preferences.Set("old", 1);
        PreferencesEx.RenameIntKey("old", "new");
        // The old key turns up again after the move. The second rename keeps the 1 under the new
        // key and still removes the old one.
        preferences.Set("old", 2);
        PreferencesEx.RenameIntKey("old", "new");

        Assert.Equal(1, preferences.Get("new", 0));
        Assert.False(preferences.Has("old"));
    }

    sealed class Settings
    {
        public string? Mode { get; set; } = "easy";

        public List<int> Lives { get; set; } = [3, 5];

        public string? Since { get; set; }
    }
}
