/*
 * Checks the scrapbooks that the server gives out for a day: their dates and order, and that what
 * they refer to can be loaded. ScrapbooksEndpoint makes an address for a server, an account and a
 * day, and the file downloaded from there lists the events.
 */
using System.Globalization;
using Halvark;
using Newtonsoft.Json.Linq;
using Tiles;

namespace Desktop.Tests;

public class ScrapbooksServerTests
{
    /// <summary>
    /// Day 0 of the tests, on which a scrapbook begins; others begin whole multiples of 28 days
    /// away. Day -120 is 26 August and belongs to the one begun on day -140, 6 August, so the count
    /// must round down and not towards zero.
    /// </summary>
    static readonly DateOnly FirstDay = new(2026, 12, 24);

    [Fact]
    public void One_scrapbook_is_past_one_current_and_one_coming_and_they_move_on_every_28_days()
    {
        using var game = new ServedGame().Start();
        var account = new Account();

        var first = Scrapbooks(0);
        // One period later the list has moved on by one: its first two are the last two of the
        // earlier list.
        var second = Scrapbooks(28);

        Assert.Equal(["2026-11-26 2026-12-24", "2026-12-24 2027-01-21", "2027-01-21 2027-02-18"], first.Select(Dates));
        Assert.Equal(3, first.Select(scrapbook => (string?)scrapbook["asset_bundle_main"]).Distinct().Count());
        // What has been begun goes on under its id.
        Assert.Equal(first.Skip(1).Select(Identity), second.SkipLast(1).Select(Identity));
        // Day 27 is the last of the period and still has the same address; day 28 begins the next.
        Assert.Equal(Address(0), Address(27));
        Assert.NotEqual(Address(27), Address(28));
        // The clock was ahead on the first day, and nobody has to wait for it.
        Assert.Equal("2026-08-06 2026-09-03", Dates(Scrapbooks(-120)[1]));
        // Of those that have begun or are announced, the current one counts.
        Assert.True((int)first[1]["priority"]! > (int)first[2]["priority"]!);

        string Address(int day) => ScrapbooksEndpoint.UrlFor(game.Server, account, FirstDay.AddDays(day))!;
        JToken[] Scrapbooks(int day)
        {
            var file = game.Host.Complete(FileDownloader.Instance.DownloadFile(Address(day)))!;
            return [.. JObject.Parse(File.ReadAllText(file))["events"]!];
        }
    }

    [Fact]
    public void Every_scrapbook_has_its_pictures_its_icons_and_its_texts()
    {
        using var game = new ServedGame().Start(ProjectScene.Recipe);
        game.Host.Complete(SDK.GameServer.InitCallTask);
        var address = ScrapbooksEndpoint.UrlFor(game.Server, new Account(), FirstDay)!;
        var scrapbooks = JObject.Parse(File.ReadAllText(game.Host.Complete(FileDownloader.Instance.DownloadFile(address))!))["events"]!;

        var builtIn = new TileIconsContainer().Icons.Select(icon => Path.GetFileName(icon.Name)).ToList();
        // Makes sure the built-in names have the bare form expected. Otherwise the comparison with
        // the scrapbook's icons below could find nothing in common and prove nothing.
        Assert.Contains("anchor", builtIn);

        Assert.All(scrapbooks, scrapbook =>
        {
            var look = Load<DailyChallengeAsset>(scrapbook["asset_bundle_main"]!);
            var icons = Load<TileIconsAsset>(scrapbook["config"]!["asset_bundle_tile_icons"]!);
            Assert.True(look.IsValid());
            Assert.All(scrapbook.SelectTokens("levels[*].config.asset_key"), name => Assert.NotNull(look.GetPictureSprite((string?)name)));
            // Two equal pictures on tiles that do not match would mislead the player.
            Assert.True(icons.IsValid());
            Assert.Empty(icons.IconTextures.Select(icon => icon.Name).Intersect(builtIn));
            foreach (var term in new[] { scrapbook["title_translation_key"], scrapbook["config"]!["new_dc_description_key"] })
                Assert.NotNull(game.Host.App.Language.Translate((string)term!));
        });

        // The asset is looked up under the name of its type. One that is missing shows only at its
        // first use.
        T Load<T>(JToken bundle) where T : class => game.Host.Complete(SDK.AssetBundles.LoadAssetBundle((string)bundle!))!.Find<T>(typeof(T).Name)!;
    }

    /// <summary>
    /// The JSON parser has already turned the times into dates, so the format applies to them; the
    /// invariant culture keeps the result equal on all machines.
    /// </summary>
    static string Dates(JToken scrapbook) => string.Create(CultureInfo.InvariantCulture, $"{scrapbook["start_time"]:yyyy-MM-dd} {scrapbook["end_time"]:yyyy-MM-dd}");

    /// <summary>
    /// Joins what must not change while a scrapbook moves from coming to current to past.
    /// </summary>
    static string Identity(JToken scrapbook) => $"{scrapbook["id"]} {scrapbook["title_translation_key"]} {Dates(scrapbook)}";
}
