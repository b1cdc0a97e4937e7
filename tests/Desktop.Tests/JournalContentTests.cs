/*
 * Compares the journal's categories with the places in the built-in level configuration, then
 * opens each category's bundle through the running game to check its look and its translated name.
 */
using Halvark;
using Newtonsoft.Json.Linq;
using Tiles;

namespace Desktop.Tests;

public class JournalContentTests
{
    [Fact]
    public void Every_place_has_a_category_and_every_category_its_look()
    {
        using var game = new ServedGame().Start(ProjectScene.Recipe);
        game.Host.Complete(SDK.GameServer.InitCallTask);
        var categories = JSON.DeserializeFromResources<CategorySet>("server/journal")!.Categories!.OfType<CategoryConfig>().ToList();
        var places = JObject.Parse(File.ReadAllText(game.Host.App.Content.File("BuiltInLevels/config")!)).SelectTokens("chapters[*].config.ui_theme_asset_bundle_key");

        // Sorted lists are compared, not sets, so a place without a category fails, and so does
        // one that two categories claim or one that no chapter has.
        Assert.Equal(places.Select(place => (string?)place).Order(), categories.SelectMany(category => category.AssetBundlesInCategory!).Order());
        Assert.All(categories, category =>
        {
            var bundle = game.Host.Complete(SDK.AssetBundles.LoadAssetBundle(category.AssetBundleCategory!))!;
            Assert.True(bundle.Find<TileGameCategoryBundle>(TileGameCategoryBundle.NameForAssetInBundle)!.IsValid());
            Assert.NotNull(game.Host.App.Language.Translate(category.LocalizationKey!));
        });
    }
}
