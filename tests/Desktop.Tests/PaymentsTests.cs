/*
 * Sends payment requests over HTTP straight to a loopback server, without a running game. The
 * constructor writes a small catalogue, starts the server on it and installs the account whose
 * token goes with each request. Sell rewrites the catalogue to change the offer between two steps,
 * and Ask posts to one payment endpoint with the same receipt each time and returns the parsed
 * answer.
 */
using System.Globalization;
using System.Text;
using Engine;
using Halvark;
using Newtonsoft.Json.Linq;

namespace Desktop.Tests;

/// <summary>What the server makes of a payment, whatever the game does.</summary>
public sealed class PaymentsTests : IDisposable
{
    readonly TestHost host = new();
    readonly string content, token;
    readonly LoopbackServer server;

    public PaymentsTests()
    {
        content = Path.Combine(host.App.Files.DataFolder, "content");
        // Sell also creates the folder that the next line writes into, so it has to come first.
        Sell("""{"store_product_id": "pot", "value": 2}, "sale_type": "price_cut", "sale": {"price": {"store_product_id": "pot_sale", "value": 1}}""", 50);
        File.WriteAllText(Path.Combine(content, "server", "liveops", "campaigns.json"), "{}");
        server = LoopbackServer.Start(content, host.App.Files);
        token = server.Accounts.Install("phone").Token;
    }

    public void Dispose()
    {
        // The server works on the host's files and so ends before it. After the sale test this is
        // its second Dispose, which therefore has to be harmless.
        server.Dispose();
        host.Dispose();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_sale_that_ends_while_the_player_pays_is_honoured(bool isRevoked)
    {
        // The intent is taken while the pot gives 50 coins. The catalogue then drops the sale and
        // gives 40, yet the payment must still bring 50, even if the intent was revoked in
        // between.
        Ask("signed_intent");
        if (isRevoked) Ask("revoke");
        Sell("""{"store_product_id": "pot", "value": 2}""", 40);

        // The program was ended meanwhile.
        server.Dispose();
        // The new server gets the same files, and only through them can it know the token and the
        // intent.
        using var next = LoopbackServer.Start(content, host.App.Files);
        var answer = Ask("verify", next);

        Assert.Equal(50, (int)answer["items"]!.Single()["reward"]!["quantity"]!);
        // The same receipt again must bring the same answer, not a second reward.
        Assert.Equal(answer.ToString(), Ask("verify", next).ToString());
    }

    [Theory]
    [InlineData("2026-12-20", true)]
    [InlineData("2026-12-21", false)]
    public void What_the_shop_showed_is_given_also_when_the_day_has_changed(string shown, bool isOnSale)
    {
        Sell("""{"store_product_id": "pot_sale", "value": 1}""", 40, name: "coins_s");
        // The filter takes the first object that has a product_type, which passes over the empty
        // entry of the catalogue. The intent in it stems from the day shown, whatever day it is
        // when the payment is verified.
        var product = Catalogue.Of(server, DateTime.Parse(shown, CultureInfo.InvariantCulture)).SelectToken("$..[?(@.product_type)]")!;
        Ask("signed_intent", intent: (string?)product["intent_jwt"]);
        Assert.Equal(isOnSale, Ask("verify")["items"]!.Single().SelectToken("$..percents") != null);
    }

    [Fact]
    public void A_new_reward_has_an_id_that_none_before_it_had()
    {
        var account = server.Accounts.Install("phone");
        var first = (long)Ask("verify")["items"]!.Single()["user_reward_id"]!;
        // Once the reward is consumed the account no longer holds it, so accounts loaded anew from
        // the files cannot find the next free id by looking at the rewards still there.
        server.Accounts.Consume(account, [first]);

        var next = new Accounts(host.App.Files);
        Assert.True(next.Grant(next.Install("phone"), new Reward()).Id > first);
    }

    /// <summary>
    /// The price is pasted in as raw JSON. It may close its own object and add neighbours, as the
    /// constructor does with sale_type and sale.
    /// </summary>
    void Sell(string price, int coins, string name = "pot")
    {
        var folder = Directory.CreateDirectory(Path.Combine(content, "server", "liveops"));
        var catalogue = """
            {"sections": {"all": ["NAME"]}, "products": {"coins_s": {}, "NAME": {"product_id": "9", "product_type": "cash_product",
                "price_type": "store_product", "price": PRICE, "product": {"content": [{"item_type": "coins", "quantity": COINS}]}}}}
            """;
        File.WriteAllText(Path.Combine(folder.FullName, "catalog.json"), catalogue.Replace("NAME", name).Replace("PRICE", price).Replace("COINS", $"{coins}"));
    }

    JObject Ask(string endpoint, LoopbackServer? at = null, string? intent = null)
    {
        using var client = new HttpClient();
        var request = new JObject { ["token"] = token, ["product_id"] = "9", ["store_product_id"] = "pot_sale", ["intent_jwt"] = intent, ["receipt"] = new Receipt("pot_sale", "t1").Text };
        using var answer = client.PostAsync($"{(at ?? server).Address}/api/v4/payments/{endpoint}", new StringContent(request.ToString(), Encoding.UTF8)).Result;
        var text = answer.Content.ReadAsStringAsync().Result;
        // The body of the answer becomes the message, so a refused request shows the server's
        // reason.
        Assert.True(answer.IsSuccessStatusCode, text);
        return JObject.Parse(text);
    }
}
