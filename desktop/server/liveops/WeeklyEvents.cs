/*
 * Works out which events are on at a given time. At finds the number of the week, Occurrence dates
 * each entry within it, and IsOn keeps those that are running. The file is parsed anew at each
 * call, so Occurrence may write into its entries.
 */
using Newtonsoft.Json.Linq;

namespace Desktop;

/// <summary>The events of "server/liveops/events.json". Each comes back every week, under an id of its own.</summary>
static class WeeklyEvents
{
    static readonly DateTime FirstMonday = new(1970, 1, 5, 0, 0, 0, DateTimeKind.Utc);

    public static JArray At(LoopbackServer server, DateTime now)
    {
        // Whole days first, then whole weeks: day 10 lies in week 1.
        var week = (int)(now - FirstMonday).TotalDays / 7;
        var all = JArray.Parse(File.ReadAllText(Path.Combine(server.ContentFolder, "server", "liveops", "events.json")));
        return new(all.Select((entry, i) => Occurrence(entry, week, i)).Where(e => IsOn(e, now)));
    }

    static JObject Occurrence(JToken entry, int week, int index)
    {
        // DayOfWeek counts from Sunday as 0; this makes Monday 0 and Sunday 6.
        var daysFromMonday = ((int)Enum.Parse<DayOfWeek>((string)entry["begins_on"]!) + 6) % 7;
        var begin = new DateTimeOffset(FirstMonday.AddDays(week * 7 + daysFromMonday));
        var e = (JObject)entry["event"]!;
        // Entry 3 in week 2900 gets 290003. The index is the place in the file, so moving an entry
        // changes its id.
        e["event_id"] = week * 100 + index;
        e["start_at"] = begin.ToUnixTimeSeconds();
        e["end_at"] = begin.AddDays((int)entry["days"]!).ToUnixTimeSeconds();
        foreach (var objective in e["objectives"]!) objective["objective"]!["id"] = e["event_id"];
        return e;
    }

    static bool IsOn(JObject e, DateTime now)
    {
        var second = new DateTimeOffset(now).ToUnixTimeSeconds();
        return (long)e["start_at"]! <= second && second < (long)e["end_at"]!;
    }
}
