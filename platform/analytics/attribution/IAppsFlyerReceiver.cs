namespace Halvark;

/// <summary>Hears what AppsFlyer finds out, on the main thread.</summary>
public interface IAppsFlyerReceiver
{
    /// <summary>Where the player came from.</summary>
    void ConversionDataSuccess(Dictionary<string, object?>? data);

    void AppOpenAttribution(Dictionary<string, object?> data);

    void DeepLinking(Dictionary<string, object?> link);
}
