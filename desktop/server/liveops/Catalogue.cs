using Newtonsoft.Json.Linq;

namespace Desktop;

/// <summary>What the shop sells: "server/liveops/catalog.json", with one product on sale at the weekend.</summary>
static class Catalogue
{
    const string ProductOnSale = "coins_s";

    public static JObject Of(LoopbackServer server, DateTime day)
    {
        var catalogue = JObject.Parse(File.ReadAllText(Path.Combine(server.ContentFolder, "server", "liveops", "catalog.json")));
        foreach (var picture in catalogue.SelectTokens("$..image_url").Cast<JValue>()) picture.Value = FilesEndpoint.UrlOf(server, (string)picture!);
        if (day.DayOfWeek is DayOfWeek.Saturday or DayOfWeek.Sunday)
        {
            foreach (var item in catalogue.SelectTokens($"$..items[?(@.product_id == '{ProductOnSale}')]").Cast<JObject>())
            {
                item["sale_type"] = "more_value";
                item["sale"] = new JObject { ["percents"] = 150, ["items_rounding_type"] = "round_up" };
            }
        }

        return catalogue;
    }
}
