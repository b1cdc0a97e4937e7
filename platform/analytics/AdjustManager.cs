using Engine;
using Newtonsoft.Json.Linq;

namespace Halvark;

public sealed class AdjustManager : IAttribution
{
    public string MediaSource => App.Current.Preferences.Get("KVQ_Adjust_MediaSource", "")!;

    public string Campaign => App.Current.Preferences.Get("KVQ_Adjust_Campaign", "")!;

    public JObject? RawAttributionData => PreferencesEx.GetObject<JObject>("KVQ_Adjust_RawAttributionData");
}
