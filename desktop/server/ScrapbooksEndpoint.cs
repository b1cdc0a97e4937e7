using System.Globalization;
using System.Text;
using Newtonsoft.Json.Linq;

namespace Desktop;

/// <summary>
/// Gives out the scrapbooks of "server/scrapbooks": the one that has just ended, the current one and the next. Each lasts
/// 28 days, the first one from the player's first day on; then the next in the order of the files has its turn. After the
/// last one they begin again, to be filled anew.
/// </summary>
sealed class ScrapbooksEndpoint : IEndpoint
{
    const string Root = "/scrapbooks";
    const int Days = 28;

    public string Path => Root;

    public ServerAnswer Answer(ServerRequest request) =>
        request.Path[Root.Length..].Split('/') is ["", var turn, var firstDay]
        && int.TryParse(turn, CultureInfo.InvariantCulture, out var number)
        && DateOnly.TryParseExact(firstDay, "O", CultureInfo.InvariantCulture, DateTimeStyles.None, out var day)
            ? ServerAnswer.Text(Document(request.Server, number, day))
            : ServerAnswer.NotFound;

    /// <summary>The game reads each address once, so it is a new one with each turn, and when their content changes.</summary>
    public static string? UrlFor(LoopbackServer server, Account account, DateOnly today)
    {
        if (Files(server).Count == 0) return null;
        if (account.FirstDay == null)
        {
            account.FirstDay = today;
            server.Accounts.Save();
        }

        var firstDay = account.FirstDay.Value;
        // Below 0 where the clock was ahead on the first day: the ids of all scrapbooks hang on it.
        var turn = (int)Math.Floor((today.DayNumber - firstDay.DayNumber) / (double)Days);
        var version = FilesEndpoint.VersionOf(Encoding.UTF8.GetBytes(Document(server, turn, firstDay)));
        return string.Create(CultureInfo.InvariantCulture, $"{server.Address}{Root}/{turn}/{firstDay:O}?v={version}");
    }

    static string Document(LoopbackServer server, int turn, DateOnly firstDay)
    {
        var files = Files(server);
        return new JObject { ["events"] = new JArray(Enumerable.Range(turn - 1, 3).Select(Scrapbook)) }.ToString();

        JObject Scrapbook(int number)
        {
            var file = files[(number % files.Count + files.Count) % files.Count];
            var name = System.IO.Path.GetFileNameWithoutExtension(file);
            var start = firstDay.AddDays(number * Days).ToDateTime(default);
            return new()
            {
                // Progress is kept under the id: it tells the first day, as 20261224.
                ["id"] = start.Year * 10_000 + start.Month * 100 + start.Day,
                // While one runs, the next is announced already and must not take its place.
                ["priority"] = turn - number,
                ["countdown_start_time"] = start.AddDays(-Days),
                ["start_time"] = start,
                ["end_time"] = start.AddDays(Days),
                ["title_translation_key"] = $"scrapbook/{name}",
                ["asset_bundle_main"] = name,
                ["config"] = new JObject { ["asset_bundle_tile_icons"] = $"{name}-tiles", ["new_dc_description_key"] = $"scrapbook/{name}/message" },
                ["levels"] = JArray.Parse(File.ReadAllText(file)),
            };
        }
    }

    static List<string> Files(LoopbackServer server)
    {
        var folder = System.IO.Path.Combine(server.ContentFolder, "server", "scrapbooks");
        return Directory.Exists(folder) ? [.. Directory.EnumerateFiles(folder).Order(StringComparer.Ordinal)] : [];
    }
}
