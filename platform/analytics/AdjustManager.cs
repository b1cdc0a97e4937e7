using Engine;
using Newtonsoft.Json.Linq;

namespace Halvark;

/// <summary>Tells what an earlier version was told. The service itself is not connected.</summary>
sealed class AdjustManager : IAdjustManager
{
    readonly TaskCompletionSource<string> id = new();

    public string MediaSource => App.Current.Preferences.Get("KVQ_Adjust_MediaSource", "")!;

    public string Campaign => App.Current.Preferences.Get("KVQ_Adjust_Campaign", "")!;

    public JObject? RawAttributionData => PreferencesEx.GetObject<JObject>("KVQ_Adjust_RawAttributionData");

    public Task<string> GetId() => id.Task;
}
