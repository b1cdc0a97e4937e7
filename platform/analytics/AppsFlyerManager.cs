/*
 * Reads the stored AppsFlyer attribution from preferences; source and campaign are empty strings
 * until something has been stored.
 */
using Engine;
using Newtonsoft.Json.Linq;

namespace Halvark;

public sealed class AppsFlyerManager : IAttribution
{
    public string MediaSource => App.Current.Preferences.Get("KVQ_AppsFlyer_MediaSource", "")!;

    public string Campaign => App.Current.Preferences.Get("KVQ_AppsFlyer_Campaign", "")!;

    public JObject? RawAttributionData => PreferencesEx.GetObject<JObject>("KVQ_AppsFlyer_RawAttributionData");
}
