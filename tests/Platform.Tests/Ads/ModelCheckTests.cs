/*
 * Checks how a model decides whether an interstitial is shown, and what happens when the model or
 * its configuration is missing. Most tests build a player from Config, load one advert and play
 * it, then read the reported events to see who decided. The last two call ModelInference directly,
 * for the files it refuses and the values it converts.
 */
using Engine;
using Halvark.Ads;
using Newtonsoft.Json.Linq;

namespace Halvark.Tests;

public class ModelCheckTests
{
    /// <summary>
    /// Left open on purpose: a test appends the ad slots and the closing brace. With the
    /// probability of -1 the rules refuse, so a shown advert proves that the model decided.
    /// </summary>
    const string Config =
        """{"ml_ad_check_config": {"url": "resources://ads/check"}, "placements": {"p": {"interstitial_probability": -1}}, "interstitial_adslots": """;

    [Fact]
    public void The_answer_of_the_model_holds_over_the_rules()
    {
        using var player = new AdsPlayer(Config + AdsPlayer.Slots(AdsPlayer.Unit("1")) + "}");
        player.Load(AdFormat.Interstitial, "1", cpm: 5);
        Assert.True(player.Play());
        var decision = player.Last("Ad_Call_Decision_Interstitial").Payload;
        Assert.Equal(("ml", false, "True", true), (decision["decision_source"], decision["ad_check_show_ad"], decision["ad_check_ml_ml_result"], decision["show_ad_decision"]));

        // The model waits nine minutes.
        player.Load(AdFormat.Interstitial, "1", cpm: 5);
        // 500 seconds fall short of the 540, and the 60 added below bring it to 560.
        player.Host.Advance(500);
        Assert.False(player.Play());
        player.Host.Advance(60);
        Assert.True(player.Play());
    }

    [Fact]
    public void Without_a_model_the_rules_decide()
    {
        using var player = new AdsPlayer(Config.Replace("ads/check", "ads/none") + AdsPlayer.Slots(AdsPlayer.Unit("1")) + "}");
        player.Load(AdFormat.Interstitial, "1", cpm: 5);
        Assert.False(player.Play());
        Assert.Equal("Faulty", player.Last("Ad_Check_ML").Payload["ml_result"]);
        Assert.Equal("gs", player.Last("Ad_Call_Decision_Interstitial").Payload["decision_source"]);
    }

    [Theory]
    [InlineData("<html>")]
    [InlineData("{}")]
    public void A_configuration_that_cannot_be_used_is_fetched_again(string first)
    {
        const string known = """{"games":[1,2],"home":{"country":"NL"},"age":null}""";
        using var player = new AdsPlayer(Config.Replace("resources://ads/check", "https://files.invalid/check") + AdsPlayer.Slots(AdsPlayer.Unit("1")) + "}");
        // The first answer must fail and the second succeed. Fetching new remote values, even an
        // empty set, is what makes the player ask again.
        foreach (var (answer, isGood) in new[] { (first, false), ($$"""{"manifest_url": "resources://ads/manifest", "user_data": {{known}}}""", true) })
        {
            player.Host.Web.On("GET", "https://files.invalid/check", _ => WebAnswer.Received(200, answer));
            SDK.RemoteConfig.NewValuesFetched([]);
            player.Host.Advance(1);
            Assert.Equal(isGood, player.Last("ML_Bundle_Processed").Payload["outcome"]);
        }

        // Compared as text, so the order of the keys and the null must survive as well.
        Assert.Equal(known, JSON.Serialize(player.Last("ML_Bundle_Processed").Payload["historical_features"]));
        player.Load(AdFormat.Interstitial, "1", cpm: 5);
        Assert.True(player.Play());
    }

    [Fact]
    public void A_model_may_not_bring_files_along()
    {
        using var player = new AdsPlayer("{}");
        // In ONNX, a "location" entry names a file outside the model. The byte before the word,
        // \b, has the value 8, the length of the word.
        byte[] model = [.. File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "content/ads/timing.onnx")), .. "\n\blocation"u8];
        Assert.Throws<InvalidDataException>(() => new ModelInference(model, new(), SDK.Logger));
    }

    [Fact]
    public void Features_become_the_numbers_that_a_model_reads()
    {
        var texts = new Dictionary<string, int> { ["wifi"] = 2 };
        // Tuples compare with Equals, under which NaN equals NaN, unlike with ==. Booleans and
        // numeric text give null.
        Assert.Equal((1.5f, 3f, float.NaN, null, null), (ModelInference.ToFloat(1.5), ModelInference.ToFloat(new JValue(3)), ModelInference.ToFloat("nan"), ModelInference.ToFloat(true), ModelInference.ToFloat("3")));
        // A long keeps its low 32 bits, so 2^32 + 1 becomes 1. Text needs an entry in the table,
        // and a double is refused.
        Assert.Equal((1, 2, null, null, null), (ModelInference.ToInt((1L << 32) + 1, null), ModelInference.ToInt("wifi", texts), ModelInference.ToInt("lte", texts), ModelInference.ToInt("wifi", null), ModelInference.ToInt(1.0, null)));
    }
}
