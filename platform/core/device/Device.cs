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

    public string Model { get; set; } = $"{RuntimeInformation.OSArchitecture} PC";

    public string OperatingSystem { get; } = RuntimeInformation.OSDescription;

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
}
