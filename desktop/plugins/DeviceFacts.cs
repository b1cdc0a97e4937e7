using System.Globalization;
using Engine;
using Halvark;

namespace Desktop;

/// <summary>What the platform asks about the device.</summary>
sealed class DeviceFacts : IDesktopPlugin
{
    public void Register(Plugins plugins)
    {
        plugins["android.os.Build$VERSION"] = new() { ["SDK_INT"] = _ => 30 };
        plugins["com.halvark.languageCode.LanguageCode"] = new() { ["getDefaultLocale"] = _ => Locale() };
        plugins["com.halvark.MemoryPlugin"] = new() { ["getMemoryInfo"] = _ => Memory() };
        plugins["com.halvark.NativeCarrierData"] = new() { ["getCarrierData"] = _ => "" };
        plugins["com.halvark.NativeDeviceData"] = new()
        {
            ["getDeviceData"] = _ => JSON.Serialize(new { model = Device.Current.Model, os = Device.Current.OperatingSystem }),
        };
        plugins["com.halvark.StartupTimeApplication"] = new() { ["timeSinceOnCreate"] = _ => (long)(App.Current.Clock.Time * 1000) };
        // The program's own lines are all that a desktop logs.
        plugins["com.halvark.logging.KVQLog"] = new() { ["setLogLevel"] = _ => null };
    }

    static string Locale() => CultureInfo.CurrentUICulture.Name is { Length: > 0 } name ? name : "en-US";

    static MemoryInfo Memory()
    {
        var memory = GC.GetGCMemoryInfo();
        var total = memory.TotalAvailableMemoryBytes;
        var available = Math.Min(total, AvailableOnLinux() ?? total - memory.MemoryLoadBytes);
        return new(total, available, total - available > memory.HighMemoryLoadThresholdBytes);
    }

    /// <summary>The runtime knows the load of the memory only after its first collection.</summary>
    static long? AvailableOnLinux()
    {
        const string Facts = "/proc/meminfo", Name = "MemAvailable:";
        var line = File.Exists(Facts) ? File.ReadLines(Facts).FirstOrDefault(line => line.StartsWith(Name, StringComparison.Ordinal)) : null;
        return line == null ? null : long.Parse(line[Name.Length..].Replace("kB", ""), CultureInfo.InvariantCulture) << 10;
    }
}
