using System.Globalization;
using Newtonsoft.Json.Linq;

namespace Desktop;

/// <summary>What the shop sells: "server/liveops/catalog.json", with one product on sale at the weekend.</summary>
static class Catalogue
{
    const string ProductOnSale = "coins_s";

    const string Day = "yyyy-MM-dd";

    /// <summary>As it was when this "intent_jwt" of a product went out; today's for any other text.</summary>
    public static JObject ShownWith(LoopbackServer server, string? intent) =>
        Of(server, DateTime.TryParseExact(intent, Day, CultureInfo.InvariantCulture, DateTimeStyles.None, out var day) ? day : DateTime.UtcNow);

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

        // Whoever buys gets what was shown, also when the day has changed meanwhile.
        foreach (var product in products.PropertyValues()) product["intent_jwt"] ??= day.ToString(Day, CultureInfo.InvariantCulture);

        // A section names its products: the long one has those of the short one, too.
        foreach (var section in ((JObject)catalogue["sections"]!).Properties())
            section.Value = new JObject { ["items"] = new JArray(section.Value.Select(name => products[(string)name!])) };
        catalogue.Remove("products");
        return catalogue;
    }
}
