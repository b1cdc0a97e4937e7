/*
 * Chooses the primary provider by name and makes a new one. A stored override comes first, then
 * the configured name, then the default; a name without a factory is logged as an error and
 * replaced by the default.
 */
using Engine;
using Halvark.Logging;

namespace Halvark.Ads;

/// <summary>Makes the primary provider, which also has the banners.</summary>
static class AdProviderFactory
{
    const string OverrideKey = "KVQ_AdManager_AdProviderNameOverride";
    const string Default = "max";

    /// <summary>
    /// Functions rather than instances, so that only the chosen provider is built. Default must
    /// stay among the keys, or the fallback in Create would throw.
    /// </summary>
    static readonly Dictionary<string, Func<AdProvider>> Factories = new()
    {
        ["dummy"] = () => new DummyAdProvider(),
        ["max"] = () => new MAXAdProvider(),
    };

    /// <param name="configured">A stored preference holds over it.</param>
    public static AdProvider Create(string? configured)
    {
        var logger = LoggerFactory.Default.GetLogger(LoggingConstants.SdkTag, "Ads");
        logger.Info?.Log($"Available ad providers: [{string.Join(", ", Factories.Keys)}]");
        var name = App.Current.Preferences.Get(OverrideKey, configured ?? Default)!;
        if (!Factories.ContainsKey(name))
        {
            logger.Error?.Log($"Unknown AdProvider name \"{name}\". Falling back to \"{Default}\"");
            name = Default;
        }

        logger.Info?.Log($"Using AdProvider \"{name}\"");
        return Factories[name]();
    }
}
