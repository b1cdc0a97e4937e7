/*
 * One shared object answers for the current model and reloads its overrides whenever the remote
 * configuration is updated. When the key is gone the overrides become null and the built-in table
 * counts again.
 */
using Engine;

namespace Halvark;

/// <summary>The density of the screen, put right for devices that tell it wrongly.</summary>
public sealed class KVQScreen
{
    static readonly Dictionary<string, float> KnownDensities = new()
    {
        ["iPad1,1"] = 132,
        ["iPhone1,1"] = 163,
        ["iPad3,1"] = 264,
        ["iPhone3,1"] = 326,
        ["iPhone7,1"] = 401,
        ["iPhone10,3"] = 458,
        ["iPhone13,2"] = 460,
        ["iPhone13,1"] = 476,
    };

    Dictionary<string, float>? overrides;

    public KVQScreen()
    {
        SDK.RemoteConfig.Updated += UpdateOverrides;
        UpdateOverrides();
    }

    /// <summary>Dots per inch.</summary>
    public static float dpi => App.Share<KVQScreen>().Density(Device.Current.Model);

    /// <summary>
    /// An override wins over the table, and the table over what the engine reports: "iPad3,1" gives
    /// 264 unless overridden.
    /// </summary>
    float Density(string model) =>
        overrides != null && overrides.TryGetValue(model, out var density) ? density : KnownDensities.GetValueOrDefault(model, App.Current.Screen.Dpi);

    void UpdateOverrides() => overrides = SDK.RemoteConfig.Get<Dictionary<string, float>>("ios_screen_dpi_overrides");
}
