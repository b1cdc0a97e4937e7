using Newtonsoft.Json.Linq;

namespace Desktop;

/// <summary>What the shop sells: "server/liveops/catalog.json", with one product on sale at the weekend.</summary>
static class Catalogue
{
    const string ProductOnSale = "coins_s";

    public static JObject Of(LoopbackServer server, DateTime day)
    {
        var catalogue = JObject.Parse(File.ReadAllText(Path.Combine(server.ContentFolder, "server", "liveops", "catalog.json")));
        var products = (JObject)catalogue["products"]!;
        foreach (var picture in products.SelectTokens("$..image_url").Cast<JValue>()) picture.Value = FilesEndpoint.UrlOf(server, (string)picture!);
        if (day.DayOfWeek is DayOfWeek.Saturday or DayOfWeek.Sunday)
        {
            products[ProductOnSale]!["sale_type"] = "more_value";
            products[ProductOnSale]!["sale"] = new JObject { ["percents"] = 150, ["items_rounding_type"] = "round_up" };
        }

        // A section names its products: the long one has those of the short one, too.
        foreach (var section in ((JObject)catalogue["sections"]!).Properties())
            section.Value = new JObject { ["items"] = new JArray(section.Value.Select(name => products[(string)name!])) };
        catalogue.Remove("products");
        return catalogue;
    }
}
