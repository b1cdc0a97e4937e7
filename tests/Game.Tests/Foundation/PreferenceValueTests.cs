/*
 * Exercises the typed wrappers around single preferences and the timer that stores its elapsed
 * time. Several tests build a second wrapper for the same key, which shows what was really written
 * and not just held in memory.
 */
using Engine;

namespace Tiles.Tests;

public class PreferenceValueTests : IDisposable
{
    /// <summary>
    /// A zone one hour ahead of UTC keeps local and UTC time apart on whatever machine runs the
    /// tests.
    /// </summary>
    readonly TestHost host = new(new() { TimeZone = TimeZoneInfo.CreateCustomTimeZone("East", TimeSpan.FromHours(1), null, null) });

    Preferences Preferences => host.App.Preferences;

    public void Dispose() => host.Dispose();

    [Fact]
    public void A_default_is_written_only_when_asked_for()
    {
        Assert.Equal(5, new PreferenceValueInt("a", 5));
        Assert.False(Preferences.Has("a"));

        Assert.Equal(5, new PreferenceValueInt("a", 5, forceSave: true));
        Assert.Equal(5, Preferences.Get("a", 0));
        // The 5 written above wins over the new default of 7.
        Assert.Equal(5, new PreferenceValueInt("a", 7, forceSave: true));
    }

    [Fact]
    public void Handlers_see_a_change_that_is_already_written()
    {
        var value = new PreferenceValueString("name");
        var seen = new List<string?>();
        // Notes the argument, the property and the stored text, so a handler called before the
        // write would show up as a difference.
        value.OnValueChanged += changed => seen.Add($"{changed} {value.Value} {Preferences.Get("name", "")}");

        value.Value = "a";
        value.Value = "a";
        value.Value = null;

        // Setting the same text again raises nothing. For null the three parts are empty, which
        // leaves the two spaces, and the key is removed.
        Assert.Equal(["a a a", "  "], seen);
        Assert.False(Preferences.Has("name"));
    }

    [Fact]
    public void Only_one_is_true()
    {
        // Neither 0 nor 1: a stored 2 reads as false, even with a default of true.
        Preferences.Set("flag", 2);

        Assert.False(new PreferenceValueBool("flag", true));
        Assert.True(new PreferenceValueBool("other", true));
    }

    [Fact]
    public void The_same_moment_in_another_zone_is_no_change()
    {
        var noon = new DateTime(2026, 3, 2, 12, 0, 0, DateTimeKind.Utc);
        var value = new PreferenceValueDateTime("time") { Value = noon };
        var changes = 0;
        value.OnValueChanged += _ => changes++;

        // 13:00 in the East zone is the same moment as 12:00 UTC, so no change is raised.
        value.Value = host.App.Clock.ToLocal(noon);

        Assert.Equal(0, changes);
        Assert.Equal(noon, new PreferenceValueDateTime("time"));
        Assert.Equal(new DateTime(2026, 3, 2, 13, 0, 0), new PreferenceValueDateTimeLocal("time"));
    }

    [Fact]
    public void A_timer_keeps_its_time_when_it_is_stopped()
    {
        var timer = new PersistentTimer("timer");
        timer.Start();
        Tick(0.5);
        Tick(0.25);
        timer.Pause();
        Tick(1);
        // Pause stops the counting but writes nothing, so a new timer for the key still starts at
        // 0. Stop then writes 0.5 + 0.25 = 0.75, without the second that passed in the pause.
        Assert.Equal(0, new PersistentTimer("timer").ElapsedTime);

        timer.Stop();
        Assert.Equal(0.75f, new PersistentTimer("timer").ElapsedTime, 5);

        void Tick(double seconds)
        {
            // The frame has to come first, as the timer adds the time of the current frame.
            host.Frame(seconds);
            timer.Tick();
        }
    }
}
