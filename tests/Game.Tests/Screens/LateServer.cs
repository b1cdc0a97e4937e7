/*
 * Plays the game's servers for tests, as a function set on a FakeWeb that picks an answer and a
 * delay for each request. Open installs it and starts a loop that takes the network away from time
 * to time. Answer chooses by address: file addresses are read from the content folder, a few known
 * endpoints get JSON built from that content, and the rest keep the answer the web already had.
 * Addresses inside the JSON point back to the same file prefix, so what they name is requested
 * here too. Dates follow the game's clock.
 */
using System.Text.RegularExpressions;
using Engine;
using Newtonsoft.Json.Linq;

namespace Tiles.Tests;

/// <summary>
/// The maker's servers at the end of a bad connection: each answer comes up to half a minute late, and some never do or are
/// refusals. They give out what the game's own server does.
/// </summary>
sealed partial class LateServer(int seed)
{
    const double MostSeconds = 30;
    const string Files = "https://files.invalid/";

    static readonly string Content = Path.Combine(AppContext.BaseDirectory, "content");

    /// <summary>
    /// Seeded, so that the same requests in the same order meet the same waits and failures.
    /// </summary>
    readonly Random random = new(seed);

    /// <summary>1: any wait is as likely as another. The higher it is, the fewer are long.</summary>
    readonly int haste = 1 + seed % 4;
    /// <summary>
    /// Kept for as long as this object lives, so the popups go on where they were when another web
    /// is opened.
    /// </summary>
    int popups;

    static DateTime Today => App.Current.Clock.LocalNow.Date;

    /// <summary>For each start of the game.</summary>
    public void Open(FakeWeb web)
    {
        // Of twelve requests about one finds no connection, one gets a 503 and ten are answered.
        // Answer runs only in the last case, so a refused request uses up no popup.
        web.Way = (request, answer) => (random.Next(12) switch
        {
            0 => WebAnswer.None("The connection is lost."),
            1 => WebAnswer.Received(503, ""),
            _ => Answer(request.Url) ?? answer,
        }, Seconds());
        // Not awaited, as the loop has no end of its own.
        GoOffline(web).Forget();
    }

    /// <summary>
    /// A power of a number below 1 shrinks it: for a draw of 0.5, seed 4 gives haste 1 and 15 s,
    /// while seed 3 gives haste 4 and 30 * 0.0625, about 1.9 s.
    /// </summary>
    double Seconds() => MostSeconds * Math.Pow(random.NextDouble(), haste);

    /// <summary>Now and then the player has no network at all.</summary>
    async Task GoOffline(FakeWeb web)
    {
        while (true)
        {
            // Up to five minutes with a network, then up to one without.
            await Wait.Seconds(300 * random.NextDouble());
            web.Connection = Connection.None;
            await Wait.Seconds(60 * random.NextDouble());
            web.Connection = Connection.LocalNetwork;
        }
    }

    /// <summary>Null for what others answer.</summary>
    WebAnswer? Answer(string url)
    {
        // Has to come before the switch, which looks at the last part of an address only and would
        // take a file called "catalog" for an endpoint.
        if (url.StartsWith(Files, StringComparison.Ordinal)) return File(url[Files.Length..]);
        // The order of the arms matters: both kinds of "init" end alike, and only the first arm
        // asks for "liveops".
        return url.Split('/')[^1] switch
        {
            "install_init" or "init" when url.Contains("liveops") => Json(new() { ["catalog"] = Catalogue() }),
            "install_init" or "init" => Json(Session()),
            "catalog" when url.Contains("liveops") => Json(new() { ["catalog"] = Catalogue() }),
            "campaigns" => Json(Campaigns()),
            "current" when url.Contains("events") => Json(Events()),
            _ => null,
        };
    }

    static WebAnswer Json(JObject answer) => WebAnswer.Received(200, answer.ToString());

    static string Text(string name) => System.IO.File.ReadAllText(Path.Combine(Content, name));

    /// <summary>Where a text names built-in files, they are fetched from here.</summary>
    static WebAnswer File(string name)
    {
        // No such file exists under the name that Session gives out, so the answer is built for
        // the current month, whatever month the address names.
        if (name.StartsWith("scrapbooks/", StringComparison.Ordinal)) return Json(Scrapbooks());
        var path = Path.Combine(Content, name);
        // Names may come without an extension. Then exactly one file must fit "name.*", or Single
        // throws.
        var file = System.IO.File.Exists(path) ? path : Directory.GetFiles(Path.GetDirectoryName(path)!, $"{Path.GetFileName(path)}.*").Single();
        // The path is already a full one, and Path.Combine in Text returns a rooted second path
        // unchanged. In JSON the built-in addresses are turned into web ones, so that the files it
        // names are fetched late as well.
        return file.EndsWith(".json", StringComparison.Ordinal) ? WebAnswer.Received(200, Text(file).Replace("resources://", Files)) : WebAnswer.Received(200, System.IO.File.ReadAllBytes(file));
    }

    static JObject Session() => new()
    {
        ["token"] = "t",
        ["configs"] = new JObject
        {
            ["chapter_set"] = new JObject { ["url"] = $"{Files}BuiltInLevels/config.json" },
            ["progression_events"] = new JObject { ["url"] = $"{Files}scrapbooks/{Today.Year}-{Today.Month}" },
        },
        ["asset_bundle_config"] = new JObject(Directory.GetFiles(Path.Combine(Content, "server/bundles")).Select(file => Path.GetFileName(file))
            .Where(name => !name.EndsWith(".manifest", StringComparison.Ordinal)).Select(name => new JProperty(name, new JObject { ["url"] = $"{Files}server/bundles/{name}" }))),
    };

    /// <summary>One for the month.</summary>
    static JObject Scrapbooks()
    {
        // On the 17th this goes back 16 days, to the 1st.
        var begin = Today.AddDays(1 - Today.Day);
        return new()
        {
            ["events"] = new JArray(new JObject
            {
                ["id"] = 100 + begin.Month,
                ["priority"] = 1,
                ["countdown_start_time"] = begin,
                ["start_time"] = begin,
                ["end_time"] = begin.AddMonths(1),
                ["title_translation_key"] = "scrapbook/by-the-sea",
                ["asset_bundle_main"] = "by-the-sea",
                ["config"] = new JObject { ["asset_bundle_tile_icons"] = "by-the-sea-tiles" },
                ["levels"] = JArray.Parse(Text("server/scrapbooks/by-the-sea.json")),
            }),
        };
    }

    static JObject Catalogue()
    {
        var catalogue = JObject.Parse(Text("server/liveops/catalog.json").Replace("\"server/products", $"\"{Files}server/products"));
        // A section lists names of products and is given the products themselves. JArray clones a
        // token that already has a parent, so one product may stand in several sections.
        foreach (var section in ((JObject)catalogue["sections"]!).Properties())
            section.Value = new JObject { ["items"] = new JArray(section.Value.Select(name => catalogue["products"]![(string)name!])) };
        return catalogue;
    }

    /// <summary>One for today and one that lasts, both of the same kind. Their prizes are near.</summary>
    static JObject Events()
    {
        // Picks another event each day, in turn: with three in the file, day 4 takes the one at
        // index 1.
        var day = (Today - new DateTime(2026, 1, 1)).Days;
        var all = JArray.Parse(Targets().Replace(Text("server/liveops/events.json"), "\"target\": 2"));
        var lasting = all[day % all.Count]["event"]!;
        // A copy, as the two get different ids. The id for today changes with the date, 110 on day
        // 10, while the lasting one stays 50 and keeps the end written in the file.
        var today = lasting.DeepClone();
        (lasting["event_id"], today["event_id"], today["end_at"]) = (50, 100 + day, App.Current.Clock.GetUtcNow().AddDays(1).ToUnixTimeSeconds());
        return new() { ["events"] = new JArray(today, lasting) };
    }

    /// <summary>The next popup, and what lies on the map for long.</summary>
    JObject Campaigns()
    {
        var end = App.Current.Clock.GetUtcNow().AddDays(1).ToUnixTimeSeconds();
        var bundle = $$"""{ "asset_bundle": { "manifest_url": "{{Files}}server/popups/list", "url": "{{Files}}server/popups/popups" } }""";
        // Done on the text before it is parsed, so it reaches entries at any depth: hours become
        // an end one day from now, and whatever has a layout also gets the bundle.
        var all = JObject.Parse(Hours().Replace(Text("server/liveops/campaigns.json"), $"\"timer\": {end}, \"valid_to\": {end}").Replace("\"layout\":", $"\"file\": {bundle}, \"layout\":"));
        // Goes round the first four creatives with a new id each time: the fifth request gets the
        // first creative again, as number 5.
        var next = all["creatives"]![popups % 4]!;
        next["id"] = ++popups;
        return new() { ["creatives"] = new JArray(next), ["lasting_creatives"] = all["lasting_creatives"] };
    }

    [GeneratedRegex("\"target\": \\d+")]
    private static partial Regex Targets();

    [GeneratedRegex("\"hours\": \\d+")]
    private static partial Regex Hours();
}
