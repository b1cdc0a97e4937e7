using System.Reflection;
using System.Runtime.InteropServices;
using Engine;

namespace Halvark;

/// <summary>What the program itself can tell about where it runs.</summary>
public sealed class Device
{
    const string UniqueIdentifierKey = "KVQ_Device_UniqueIdentifier";

    public static Device Current => App.Share<Device>();

    public string AppVersion { get; set; } = Assembly.GetEntryAssembly()?.GetName().Version?.ToString(3) ?? "";

    /// <summary>The name by which stores and ad networks know the game.</summary>
    public string AppIdentifier { get; set; } = "com.halvark.tiles";

    public string Model { get; set; } = $"{RuntimeInformation.OSArchitecture} PC";

    /// <summary>
    /// The family and its version, then the name. The third word is never a number: there a phone has the version by
    /// which old ones are told.
    /// </summary>
    public string OperatingSystem { get; set; } = $"{Family} {Environment.OSVersion.Version} ({RuntimeInformation.OSDescription})";

    /// <summary>How much memory the machine has.</summary>
    public long MemoryMb { get; set; } = GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20;

    /// <summary>In bytes, what this program holds now. Once set it stays, for tests.</summary>
    public long UsedMemory
    {
        get => field > 0 ? field : Environment.WorkingSet;
        set;
    }

    public Battery Battery => App.Current.Battery;

    /// <summary>The program that installed the game, if it is known.</summary>
    public string? InstallerName { get; set; }

    /// <summary>Made once for each installation: it tells nothing about the machine.</summary>
    public string UniqueIdentifier
    {
        get
        {
            var preferences = App.Current.Preferences;
            if (!preferences.Has(UniqueIdentifierKey)) preferences.Set(UniqueIdentifierKey, Guid.NewGuid().ToString());
            return preferences.Get(UniqueIdentifierKey, "")!;
        }
    }

    static string Family => System.OperatingSystem.IsWindows() ? "Windows" : System.OperatingSystem.IsMacOS() ? "macOS" : "Linux";
}
