/*
 * Reads the event rows from the server's own events.json, loads the bundle each one names through
 * the running game, and lets the matching editor check list what is missing. New rows are
 * therefore covered without a change here.
 */
using Halvark;
using Newtonsoft.Json.Linq;
using Tiles;

namespace Desktop.Tests;

public class EventThemesTests
{
    [Fact]
    public void Every_theme_that_the_server_names_has_all_that_its_event_shows()
    {
        using var game = new ServedGame().Start(ProjectScene.Recipe);
        game.Host.Complete(SDK.GameServer.InitCallTask);
        var events = JArray.Parse(File.ReadAllText(Path.Combine(game.Server.ContentFolder, "server", "liveops", "events.json")));
        var themes = events.Select(row => (Type: (string)row.SelectToken("event.type_key")!, Bundle: (string?)row.SelectToken("event.parameters.payload.asset_bundle_id_key"))).Where(theme => theme.Bundle != null).ToList();

        // Without this, a file that names no bundle would pass, since All accepts an empty list.
        Assert.NotEmpty(themes);
        Assert.All(themes, theme =>
        {
            // The id of a screen joins both with this sign.
            Assert.DoesNotContain(UiScreenPrefabIdProvider.IdSeparator, theme.Bundle!);
            var bundle = game.Host.Complete(SDK.AssetBundles.LoadAssetBundle(theme.Bundle!))!;
            // Any type other than golden tiles is checked as a level express, so a third kind of
            // event needs its own case here.
            BaseAssetBundleEditorConfig check = theme.Type == LiveOpsEventKinds.GoldenTiles.Id
                ? new LiveOpsEventAssetBundleGoldenTilesEditorConfig(bundle)
                : new LiveOpsEventAssetBundleLevelExpressEditorConfig(bundle);
            Assert.Equal([], check.GetAssetInfo().Errors);
        });
        // The game may have been opening the same bundle.
        Assert.DoesNotContain(game.Errors, error => !error.Contains("was previously loaded"));
    }
}
