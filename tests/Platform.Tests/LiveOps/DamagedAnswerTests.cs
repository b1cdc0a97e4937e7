/*
 * Feeds the client a thousand campaign answers, each with one value damaged, and shows and closes
 * whatever popups still come of them. Damaged picks a value with the generated regex and swaps in
 * one of Pieces. In the end the sound answer must again give exactly one creative, so no damaged
 * answer may leave state behind that holds up later ones.
 */
using System.Text;
using System.Text.RegularExpressions;

namespace Halvark.LiveOpsClient.Tests;

public partial class DamagedAnswerTests
{
    static readonly string[] Pieces =
        ["-1", "1e300", "99999999999999999999", "null", "true", "[]", "{}", "[[1]]", "\"\"", "\"../..\"", "\"<b>\"", "\"offer_container\"", "\"more_value\""];

    [Fact]
    public void No_answer_keeps_later_popups_from_coming()
    {
        using var player = new LiveOpsPlayer().Answer("/api/v1/init", "{}");
        var sound = """
            {"creatives": [{"id": 12, "variant_id": 1, "config_ref": "a", "type": "offer", "internal_name": "Offer", "file": "FILE", "layout": [
                {"type": "offer_container", "internal_name": "offer", "value": {"price_type": "ads", "sale_type": "price_cut", "price": {"store_product_id": "a", "value": 1.5},
                    "sale": {"percents": 150, "price": {"store_product_id": "b"}}, "product": {"content": [{"item_type": "coins", "quantity": 1007}]}}}]}],
             "lasting_creatives": [{"id": 4, "valid_to": 1900000000, "icon": {"internal_name": "Offer", "file": "FILE"}, "creative": {"internal_name": "Offer", "file": "FILE"}}]}
            """.Replace("\"FILE\"", player.Serve("offer", ("Offer", OfferTests.Popup)));
        // The fixed seed repeats the same damage in each run, so that a failure can be reproduced.
        var random = new Random(7);
        var shown = 0;
        player.Start();
        for (var i = 0; i < 1000; i++)
        {
            // Registering again starts the answers over: this round's first request gets the
            // damaged text, further ones get an empty object.
            player.Answer("/api/v1/campaigns", Damaged(sound, random), "{}");
            player.Client.Trigger("saga_view");
            for (var frame = 0; frame < 8; frame++) player.Host.Frame(0.5);
            var lasting = player.Host.Complete(player.Client.LastingCreativeLoader.LoadLastingCreatives(), within: 60);
            // The copy lets the loop go on if showing or closing a creative changes the client's
            // own list.
            foreach (var creative in player.Client.Creatives.Concat(lasting.Select(pair => pair.Icon)).ToArray())
            {
                if (player.Host.Complete(creative.ShowPopupAsync()) is { } popup)
                {
                    shown++;
                    player.Host.App.Scenes.Lasting.Root.Add(popup.Object);
                    player.Host.Frame(0.1);
                }

                creative.Close();
            }
        }

        // The sound answer names two things to show, an offer and a lasting icon, which makes 2000
        // over the rounds. The lower bound proves that popups still come, the upper one that some
        // damage bites.
        Assert.InRange(shown, 300, 1900);
        player.Answer("/api/v1/campaigns", sound);
        player.Client.Trigger("saga_view");
        player.Host.Advance(1);
        Assert.Single(player.Client.Creatives);
    }

    static string Damaged(string json, Random random)
    {
        var text = new StringBuilder(json);
        var values = Value().Matches(json);
        var value = values[random.Next(values.Count)];
        text.Remove(value.Index, value.Length).Insert(value.Index, Pieces[random.Next(Pieces.Length)]);
        // About one text in twenty also loses a character anywhere, which can break the JSON
        // itself and not just a value.
        if (random.Next(20) == 0) text.Remove(random.Next(text.Length), 1);
        return text.ToString();
    }

    /// <summary>
    /// Takes what follows a colon and a space: a quoted string, a number or a list with no list
    /// inside. The "content" list is therefore replaced whole, while "layout", which holds it, is
    /// passed over.
    /// </summary>
    [GeneratedRegex("""(?<=: )("[^"]*"|[\d.]+|\[[^\[\]]*\])""")]
    private static partial Regex Value();
}
