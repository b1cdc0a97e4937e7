/*
 * Checks which calls reach the Android vibration helper when shapes and triggers are used. Connect
 * puts fakes into the shared Plugins.Registered table and returns the list in which they note
 * their calls; it has to run before HapticFeedbackFactory.Create, which picks its behaviour from
 * them.
 */
using Engine;

namespace Halvark.Tests;

public class HapticTests
{
    /// <summary>
    /// The ramp of 100 becomes four steps of 20+20+20+40 at about a quarter, half, three quarters
    /// and all of 255. The other row has no amplitudes: after a first pause of 0, five pairs of 30
    /// on and 5 off fill the 175.
    /// </summary>
    [Theory]
    [InlineData("Google", 26, "20,20,20,40 / 64,128,192,255")]
    [InlineData("Another", 30, "0,30,5,30,5,30,5,30,5,30,5 / ")]
    public void Strength_becomes_amplitude_or_shorter_pauses(string manufacturer, int apiLevel, string expected)
    {
        using var host = new TestHost();
        var calls = Connect(manufacturer, apiLevel);
        // "google" matches "Google" despite its case. "Another" is not in its list, so amplitudes
        // go unused although the fake reports amplitude control.
        var haptics = HapticFeedbackFactory.Create([manufacturer == "Google" ? "google" : "Samsung"]);
        haptics.HapticFeedbackEnabled = true;
        // Drops what creating and enabling may have noted.
        calls.Clear();

        var shape = haptics.BuildNewShape();
        if (manufacturer == "Google") shape.Ramp(100, 0, 1).Register();
        else shape.Buzz(175, 1).Register();

        Assert.Equal(["registerShape " + expected], calls);
    }

    [Fact]
    public void Nothing_vibrates_while_the_player_has_it_off()
    {
        using var host = new TestHost();
        var calls = Connect("Samsung", 30);
        var haptics = HapticFeedbackFactory.Create();
        haptics.Trigger(HapticType.Success);
        Assert.Equal(["trigger 4"], calls);

        haptics.HapticFeedbackEnabled = false;
        // The call has no values, so its note ends in a space that Trim removes.
        Assert.Equal("stopVibrating", calls[^1].Trim());
        calls.Clear();
        haptics.Trigger(HapticType.Success);
        haptics.TriggerRaw(100, 1);
        haptics.TriggerShape(1);
        Assert.Empty(calls);
    }

    [Fact]
    public void A_device_without_a_motor_does_nothing()
    {
        using var host = new TestHost();
        Connect("Google", 30);
        // Replaces the helper from Connect with one that has no motor, before Create asks for it.
        Plugins.Registered["HapticHelper"] = new() { [Plugin.New] = _ => new Plugin { ["hasVibrator"] = _ => false } };
        var haptics = HapticFeedbackFactory.Create();
        haptics.Trigger(HapticType.Success);
        haptics.TriggerShape(haptics.BuildNewShape().Buzz(100, 1).Pause(50).Register());
        Assert.Equal((false, false), (haptics.IsHapticSupported, haptics.HapticFeedbackEnabled));
    }

    static List<string> Connect(string manufacturer, int apiLevel)
    {
        var calls = new List<string>();
        Plugins.Registered["android.os.Build$VERSION"] = new() { ["SDK_INT"] = _ => apiLevel };
        var vibrator = new Plugin
        {
            ["hasVibrator"] = _ => true,
            ["hasAmplitudeControl"] = _ => true,
            ["GetManufacturer"] = _ => manufacturer,
            ["registerShape"] = a => Note("registerShape", a),
            ["triggerRaw"] = a => Note("triggerRaw", a),
            ["triggerShape"] = a => Note("triggerShape", a),
            ["trigger"] = a => Note("trigger", a),
            ["stopVibrating"] = a => Note("stopVibrating", a),
        };
        Plugins.Registered["HapticHelper"] = new() { [Plugin.New] = _ => vibrator };
        return calls;

        // Lists are joined with commas and values with " / ", so an empty list leaves the bare " /
        // " at the end of an expected text. The returned count serves as the plugin's answer, such
        // as the id of a registered shape.
        object Note(string name, object?[] values)
        {
            calls.Add($"{name} {string.Join(" / ", values.Select(value => value is Array list ? string.Join(",", list.Cast<object>()) : value))}");
            return calls.Count;
        }
    }
}
