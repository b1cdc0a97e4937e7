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
        preferences.Set("date", "2026-03-02T12:00:00.0000000Z");
        preferences.Set("text", "{\"a\": \"żółć\n\"}");
        preferences.Set("gone", 1);
        preferences.Delete("gone");
        preferences.Save();
        host.Frame(0.1);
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
    [InlineData("")]
    [InlineData("{\"coins\": 5")]
    [InlineData("{\"coins\": [5]}")]
    [InlineData("[5]")]
    [InlineData("{\"coins\": 99999999999999999999}")]
    public void A_damaged_store_is_kept_under_another_name(string text)
    {
        File.WriteAllText(Saved, text);
        File.WriteAllText(Path.Combine(Folder, "preferences.damaged-1.json"), "an older one");
        using var next = host.Restart(killed: true);
        Assert.False(next.App.Preferences.Has("coins"));
        Assert.Contains(next.Log, line => line.Kind == LogKind.Error);
        next.App.Preferences.Set("coins", 1);
        next.App.Preferences.Save();
        next.Frame(0.1);
        Assert.Equal(text, File.ReadAllText(Path.Combine(Folder, "preferences.damaged-2.json")));
        Assert.Contains("\"coins\": 1", File.ReadAllText(Saved));
    }

    [Fact]
    public void What_cannot_be_saved_is_said_once_and_saved_when_it_can()
    {
        // A folder in the place of the new file stands for a full or read-only disk.
        Directory.CreateDirectory(Saved + ".new");
        host.App.Preferences.Set("coins", 1);
        for (var i = 0; i < 3; i++)
        {
            host.App.Preferences.Save();
            host.Frame(0.1);
        }

        Assert.Single(host.Log, line => line.Kind == LogKind.Error);
        Directory.Delete(Saved + ".new");
        host.App.Preferences.Save();
        host.Frame(0.1);
        Assert.Contains("coins", File.ReadAllText(Saved));
        if (!OperatingSystem.IsWindows()) Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(Saved));
    }
}
