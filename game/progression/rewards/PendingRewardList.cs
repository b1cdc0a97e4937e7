using Engine;
using Halvark;
using Newtonsoft.Json.Linq;

namespace Tiles;

/// <summary>Reads rewards that wait in the preferences.</summary>
static class PendingRewardList
{
    /// <summary>One that cannot be read must not cost the player the others. Null when there is no list.</summary>
    public static List<T>? Load<T>(string key) where T : class, IPendingReward
    {
        if (PreferencesEx.GetObject<JArray>(key) is not { } entries) return null;
        var rewards = new List<T>();
        foreach (var entry in entries)
        {
            try
            {
                if (JSON.Convert<T>(entry) is { Reward: not null } reward) rewards.Add(reward);
            }
            catch (Exception e)
            {
                Log.Exception(e);
            }
        }

        return rewards;
    }
}
