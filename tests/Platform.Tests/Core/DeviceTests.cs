/*
 * Checks what the game learns about its device through plugins and system values: ids, language,
 * memory, screen density and manifest entries. Tests replace the platform's plugins by entries in
 * Plugins.Registered, keyed by class and method name, whose lambdas return a value or a task.
 * Tasks that never end stand for plugins that stay silent, and host.Complete waits for a result
 * within a time limit.
 */
using Engine;
using Newtonsoft.Json.Linq;

namespace Halvark.Tests;

public class DeviceTests
{
    /// <summary>
    /// The plugin answers with the id and, after a semicolon, whether tracking is limited, so
    /// "True" withholds the id. For null the plugin never answers, and the wait must end with
    /// ZeroIDFA.
    /// </summary>
    [Theory]
    [InlineData("a1;False", "a1")]
    [InlineData("a1;True", IDFAPlugin.ZeroIDFA)]
    [InlineData(null, IDFAPlugin.ZeroIDFA)]
    public void The_advertising_id_is_given_only_when_tracking_is_allowed(string? answer, string id)
    {
        using var host = new TestHost();
        Plugins.Registered["com.halvark.idfaplugin.IDFAPlugin"] = new()
        {
            ["getCachedIDFA"] = _ => null,
            ["getIDFA"] = _ => answer == null ? new TaskCompletionSource<string>().Task : Task.FromResult(answer),
        };

        Assert.Equal(id, host.Complete(IDFAHelper.GetAsync(), within: 11));
        // The direct call gives the same id without waiting, so it must come after the
        // asynchronous one.
        Assert.Equal(id, IDFAHelper.Get());
    }

    [Fact]
    public void Nobody_waits_for_ever_for_a_plugin_that_does_not_answer()
    {
        using var host = new TestHost();
        var never = new TaskCompletionSource<string>().Task;
        Plugins.Registered["com.halvark.setappidplugin.SetAppIdPlugin"] = new() { ["getCachedSetAppId"] = _ => "", ["getSetAppId"] = _ => never };
        Plugins.Registered["com.halvark.PushTokenUtils"] = new() { ["getPushToken"] = _ => never };

        Assert.Null(host.Complete(SetAppIdPlugin.RequestSetAppId(), within: 11));
        // The argument 3 limits the wait, so null has to arrive before 4 seconds are over.
        Assert.Null(host.Complete(PushTokenUtils.GetAndroidPushToken(3), within: 4));
    }

    [Fact]
    public void A_dialog_of_the_system_tells_its_answer()
    {
        using var host = new TestHost();
        // Answers true only when the fourth argument is the label "No". That shows whether the
        // second button's text reached the plugin, which the call with one button leaves out.
        Plugins.Registered["com.halvark.NativePopup"] = new() { ["ShowPopup"] = a => Task.FromResult(a[3] is "No") };
        var heard = new List<bool>();

        Assert.True(host.Complete(NativePopups.ShowPopup("Title", "Message", "Yes", "No", heard.Add)));
        Assert.False(host.Complete(NativePopups.ShowPopup("Title", "Message", "Yes", heard.Add)));
        Assert.Equal([true, false], heard);
    }

    /// <summary>
    /// A script displaces the region, so "sr-Latn-RS" becomes "sr-Latn". Without any locale the
    /// answer is "en-US".
    /// </summary>
    [Theory]
    [InlineData("en-GB", "en-GB")]
    [InlineData("sr-Latn-RS", "sr-Latn")]
    [InlineData(null, "en-US")]
    public void The_language_is_told_without_its_region_when_it_has_a_script(string? locale, string code)
    {
        using var host = new TestHost();
        Plugins.Registered["com.halvark.languageCode.LanguageCode"] = new() { ["getDefaultLocale"] = _ => locale };

        Assert.Equal(code, LanguageCode.Get());
    }

    /// <summary>Old phones are told by the number that their system's text has as its third word.</summary>
    [Fact]
    public void A_desktop_is_never_taken_for_an_old_phone()
    {
        using var host = new TestHost();

        Assert.False(float.TryParse(Device.Current.OperatingSystem.Split(' ')[2], out _));
        Assert.InRange(Device.Current.MemoryMb, 256, 100_000_000);
        // MemoryMb is in megabytes and UsedMemory in bytes, so the shift by 20 brings both to one
        // unit.
        Assert.InRange(Device.Current.UsedMemory, 1 << 20, Device.Current.MemoryMb << 20);
    }

    [Fact]
    public void Densities_come_from_the_remote_settings_then_the_table_then_the_screen()
    {
        using var host = new TestHost();
        Assert.Equal(host.App.Screen.Dpi, KVQScreen.dpi);
        // This model is in the built-in table with 458, which beats the screen's own value. The
        // remote 460 then beats the table.
        Device.Current.Model = "iPhone10,3";
        Assert.Equal(458, KVQScreen.dpi);
        SDK.RemoteConfig.NewValuesFetched(JObject.Parse("""{"ios_screen_dpi_overrides": {"iPhone10,3": 460}}"""));
        Assert.Equal(460, KVQScreen.dpi);
    }

    /// <summary>
    /// Units change at exactly 1024. Gb is the last one, so 5 * 1024 Gb stay 5120. The L matters:
    /// as an int, 5 &lt;&lt; 40 would shift by only 8 bits.
    /// </summary>
    [Theory]
    [InlineData(1023, "1023.00 b")]
    [InlineData(1024, "1.00 Kb")]
    [InlineData(1048576, "1.00 Mb")]
    [InlineData(5L << 40, "5120.00 Gb")]
    public void Sizes_are_written_in_the_largest_unit_that_fits(long size, string text) => Assert.Equal(text, FileSystem.Pretty(size));

    [Fact]
    public void The_manifest_is_read_once_and_answers_nothing_where_there_is_none()
    {
        // This host has no manifest plugin. It is disposed before the next one starts, which must
        // find its values regardless of the empty answers given here.
        using (new TestHost()) Assert.Equal((false, 0, null), (AndroidManifest.HasKey("rounds"), AndroidManifest.GetInt("rounds"), AndroidManifest.GetString("name")));

        using var host = new TestHost();
        var values = new Dictionary<string, object> { ["rounds"] = 3, ["name"] = "tiles", ["fast"] = true };
        var reads = 0;
        var metadata = new Plugin { ["containsKey"] = key => values.ContainsKey((string)key[0]!) };
        // A missing key such as "slow" yields null, which GetBool has to turn into false.
        foreach (var method in new[] { "getBoolean", "getInt", "getString" }) metadata[method] = key => values.GetValueOrDefault((string)key[0]!);
        Plugins.Registered["android.content.pm.ApplicationInfo"] = new() { ["metaData"] = _ => { reads++; return metadata; } };

        Assert.True(AndroidManifest.HasKey("rounds") && AndroidManifest.GetBool("fast") && !AndroidManifest.GetBool("slow"));
        // Five lookups have been made by now, but the metadata was fetched once.
        Assert.Equal((3, "tiles", 1), (AndroidManifest.GetInt("rounds"), AndroidManifest.GetString("name"), reads));
    }
}
