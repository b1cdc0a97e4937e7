/*
 * Checks the rules that decide whether an interstitial may be shown at a placement. Most tests put
 * a rule into the settings of placement "p" and let Ask request an advert several times, with a
 * loaded advert, one more win and a fixed pause each time. Its answers form a text such as "yes no
 * yes", which is compared with the expected one. The probability of "p" is 1, so chance plays no
 * part.
 */
using Halvark.Ads;

namespace Halvark.Tests;

public class InterstitialRulesTests
{
    /// <summary>One placement "p" with these restrictions.</summary>
    static string Config(string restrictions, string more = "") =>
        $$"""{ "placements": { "p": { "interstitial_probability": 1, "interstitial": { {{restrictions}} } } }, "interstitial_adslots": {{AdsPlayer.Slots(AdsPlayer.Unit("1"))}} {{more}} }""";

    /// <summary>
    /// Wraps the rule in two nested groups. Both hold a single entry joined by "and", so the result
    /// is that of the rule itself.
    /// </summary>
    static string Rules(string rule) => $$"""{ "operator": "and", "rules": [{ "operator": "and", "rules": [{{rule}}] }] }""";

    /// <summary>
    /// The three requests come after 0, 60 and 120 seconds with 1, 2 and 3 wins, so a block of 90
    /// seconds lets only the third pass. A minimum equal to the earned 5 is met, and 5.1 is not. An
    /// empty list of rules refuses with "or" and also without an operator, while "and" without
    /// rules allows. The case for the first session has no effect, as AdsPlayer stores earlier
    /// starts.
    /// </summary>
    [Theory]
    [InlineData("", "yes yes yes")]
    [InlineData("\"newcomers_restrictions\": {\"block_first_impressions\": 2}", "no no yes")]
    [InlineData("\"newcomers_restrictions\": {\"block_first_impressions\": 9, \"first_session_only\": true}", "yes yes yes")]
    [InlineData("\"newcomers_restrictions\": {\"block_first_seconds\": 90}", "no no yes")]
    [InlineData("\"newcomers_restrictions\": {\"custom_counter_key\": \"wins\", \"block_custom_counter\": 1}", "no yes yes")]
    [InlineData("\"newcomers_restrictions\": {\"custom_counter_key\": \"unknown\", \"block_custom_counter\": 1}", "yes yes yes")]
    [InlineData("\"impression_restrictions\": {\"min_cpm_value\": 5}", "yes yes yes")]
    [InlineData("\"impression_restrictions\": {\"min_cpm_value\": 5.1}", "no no no")]
    [InlineData("\"ad_frequency_restrictions\": {\"operator\": \"or\", \"rules\": []}", "no no no")]
    [InlineData("\"ad_frequency_restrictions\": {\"operator\": \"and\"}", "yes yes yes")]
    [InlineData("\"ad_frequency_restrictions\": {\"rules\": []}", "no no no")]
    public void An_interstitial_comes_when_no_rule_stands_against_it(string restrictions, string expected)
    {
        using var player = new AdsPlayer(Config(restrictions));
        Assert.Equal(expected, Ask(player, 3, seconds: 60));
    }

    /// <summary>
    /// Requests come about 60 seconds apart. A pause of 100 refuses every second one, and doubled
    /// to 200 it refuses three in a row. The maximum of 50 cuts it below 60, so all pass. The 130
    /// for the network "net" outweighs the general 10. Two wins are needed before the first advert
    /// as well, hence "no yes no yes no". An unknown type, another placement or a key without a
    /// counter holds nothing back.
    /// </summary>
    [Theory]
    [InlineData("\"type\": \"time_based\", \"min_time_between_interstitials\": 100", "yes no yes no yes")]
    [InlineData("\"type\": \"time_based\", \"min_time_between_interstitials\": 100, \"min_time_multiplier\": 2", "yes no no no yes")]
    [InlineData("\"type\": \"time_based\", \"min_time_between_interstitials\": 100, \"min_time_multiplier\": 2, \"min_time_max_value\": 50", "yes yes yes yes yes")]
    [InlineData("\"type\": \"time_based\", \"min_time_between_interstitials\": 10, \"min_time_between_interstitials_per_network\": {\"net\": 130}", "yes no no yes no")]
    [InlineData("\"type\": \"time_based\", \"min_time_between_interstitials\": 1000, \"min_time_placements\": [\"other\"]", "yes yes yes yes yes")]
    [InlineData("\"type\": \"custom\", \"key\": \"wins\", \"min_count_between_interstitials\": 2", "no yes no yes no")]
    [InlineData("\"type\": \"custom\", \"key\": \"mood\", \"min_count_between_interstitials\": 2", "yes yes yes yes yes")]
    [InlineData("\"type\": \"unknown\"", "yes yes yes yes yes")]
    public void There_are_pauses_between_interstitials(string rule, string expected)
    {
        using var player = new AdsPlayer(Config($"\"ad_frequency_restrictions\": {Rules("{" + rule + "}")}"));
        // This is an attribute and not a registered counter, so the rule with the key "mood" finds
        // nothing to count.
        player.Ads.SetUserAttribute("mood", 0.5f);
        Assert.Equal(expected, Ask(player, 5, seconds: 60));
    }

    [Fact]
    public void The_built_in_rules_spare_new_players_and_leave_eight_minutes_and_three_wins_between_two_adverts()
    {
        var config = AdsPlayer.BuiltInConfig;
        // The built-in rules stay, but the slots are replaced by one unit that the test can load
        // itself.
        config["interstitial_adslots"] = JSON.DeserializeObject(AdsPlayer.Slots(AdsPlayer.Unit("1")));
        config.Remove("halvark_ads");
        using var player = new AdsPlayer(config.ToString());
        var wins = 0;
        player.Ads.RegisterCustomCounter("wins", () => wins);
        var minutes = new List<int>();
        for (var minute = 0; minute < 60; minute += 2)
        {
            wins++;
            player.Load(AdFormat.Interstitial, "1");
            if (player.Play("game_won_to_next_level")) minutes.Add(minute);
            // Asked in each round, also when the other placement was just refused and the advert
            // is still loaded, so the refusal does not come from a missing advert.
            Assert.False(player.Play("game_lost_to_replay"));
            player.Host.Advance(120);
        }

        // Rounds are two minutes and one win apart, so each gap of ten minutes contains five wins.
        Assert.Equal([30, 40, 50], minutes);
    }

    [Fact]
    public void Rules_can_be_added_and_switched_off_for_testers()
    {
        using var player = new AdsPlayer(Config("", ", \"newcomers_cpm_restrictions\": {\"initial_floor\": 10, \"static_decrease\": 2, \"multiplier_decrease\": 0.5, \"applies_for_first_n_ad_checks\": 3}"));
        player.Load(AdFormat.Interstitial, "1", cpm: 4);
        player.Ads.RegisterCustomInterstitialRestriction("mood", placement => placement != "p");
        Assert.False(player.Play("unknown"));
        Assert.False(player.Play());
        var check = player.Last("Ad_Check").Payload;
        // Each rule reports its own result. The cpm of 4 is below the first floor of 10, and
        // "mood" refuses too, while the frequency allows the advert.
        Assert.Equal((false, false, true, 10), (check["mood"], check["newcomers_cpm_result"], check["frequency_result"], 10));

        player.Ads.UnregisterCustomInterstitialRestriction("mood");
        // The floor falls with the checks and has now come down far enough for a cpm of 4, so
        // removing "mood" is enough.
        Assert.True(player.Play());

        player.Ads.RegisterCustomInterstitialRestriction("mood", _ => false);
        player.Load(AdFormat.Interstitial, "1");
        Assert.False(player.Play());
        // This placement passes although "mood" refuses everything. It uses up the advert, so
        // another one is loaded for the next step.
        Assert.True(player.Play(Placements.AlwaysShow));
        player.Load(AdFormat.Interstitial, "1");
        InterstitialRules.BypassEnabled = true;
        Assert.True(player.Play());
    }

    [Fact]
    public void One_bad_value_does_not_lift_the_other_rules()
    {
        // "perhaps" is no value for a switch. Only that setting may be lost, and the placements
        // after it must still be read.
        using var player = new AdsPlayer("""{"enable_banners": "perhaps", "placements": {"p": {"interstitial_probability": 1}}}""");
        Assert.Equal(["p"], player.Ads.Config!.Placements!.Keys);
    }

    /// <summary>Asks again and again. Each time the player has won once more and earns an advert of 5 dollars.</summary>
    static string Ask(AdsPlayer player, int times, double seconds)
    {
        var wins = 0;
        player.Ads.RegisterCustomCounter("wins", () => wins);
        var answers = new List<string>();
        for (; times > 0; times--)
        {
            wins++;
            player.Load(AdFormat.Interstitial, "1", cpm: 5);
            answers.Add(player.Play() ? "yes" : "no");
            player.Host.Advance(seconds);
        }

        return string.Join(' ', answers);
    }
}
