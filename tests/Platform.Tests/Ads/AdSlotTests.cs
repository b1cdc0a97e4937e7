/*
 * Checks how adslots choose the unit to ask, the price to ask for and the time to ask again. Most
 * tests start an AdsPlayer with a small configuration, answer its requests by hand as loaded or
 * failed, and read the events that follow. The floor provider is also driven directly, and the
 * validation of a configuration runs without a player.
 */
using Halvark.Ads;

namespace Halvark.Tests;

public class AdSlotTests
{
    const string Waterfall =
        """, "cpm_floor": {"waterfall": {"lines": [{"type": "multiplier", "value": 1.5}, {"type": "fixed", "value": 9}, {"type": "odd", "value": 99}]}}""";

    static string Interstitials(string units, string more = "") => $$"""{ "interstitial_adslots": {{AdsPlayer.Slots(units)}} {{more}} }""";

    [Fact]
    public void Units_are_asked_in_turn_until_one_has_an_advert_with_growing_pauses_between_the_passes()
    {
        // Unit 1 may be asked twice and unit 3 not at all, so the passes are "1 2", "1 2" and "2".
        // The pauses grow from 10 by 5 seconds to 15 and 20, still below the limit of 60. The test
        // looks shortly before and after the first two (9 and 11, 14 and 16 seconds) and only
        // after the third (21).
        var config = Interstitials(
            $"{AdsPlayer.Unit("1", ", \"request_count_limit\": 2")}, {AdsPlayer.Unit("2")}, {AdsPlayer.Unit("3", ", \"request_count_limit\": 0")}",
            ", \"ad_request_refresh_period\": 10, \"ad_request_refresh_period_increment_value\": 5, \"ad_request_refresh_period_max_value\": 60");
        using var player = new AdsPlayer(config);

        FailPass("1 2");
        player.Host.Advance(9);
        Assert.Equal("", player.Events);
        player.Host.Advance(2);
        FailPass("1 2");
        player.Host.Advance(14);
        Assert.Equal("", player.Events);
        player.Host.Advance(2);
        FailPass("2");

        player.Host.Advance(21);
        player.Load(AdFormat.Interstitial, "2");
        Assert.True(player.Play());
        Assert.Equal("2", player.Last("Ad_Request_Interstitial").Payload["adunit"]);

        void FailPass(string expected)
        {
            var asked = new List<object?>();
            // Each failure makes the slot ask its next unit at once, so the loop follows a whole
            // pass and ends when no unit is loading.
            while (player.Ads.AdsOf(AdFormat.Interstitial).AdUnits.FirstOrDefault(unit => unit.IsLoading) is { } unit)
            {
                asked.Add(unit.AdUnitId);
                player.Provider.DebugFailToLoad(AdFormat.Interstitial, unit.AdUnitId);
            }

            Assert.Equal(expected, string.Join(' ', asked));
            // Reading Events empties it. Without this the check for silence during the pause would
            // still see the requests of this pass.
            _ = player.Events;
        }
    }

    [Fact]
    public void A_slot_looks_for_a_better_price_whenever_its_parent_has_loaded()
    {
        // Only "a" can begin by itself: "b" waits for its parent, and the parent of "c" does not
        // exist. The null and empty entries must not disturb the others.
        using var player = new AdsPlayer(
            $$"""
            { "interstitial_adslots": { "adslots": {
              "a": { "adunits": [{{AdsPlayer.Unit("a")}}] },
              "b": { "parent": "a", "adunits": [{{AdsPlayer.Unit("b", Waterfall)}}] },
              "c": { "parent": "x", "adunits": [{{AdsPlayer.Unit("c")}}] },
              "d": null, "e": {}, "f": { "adunits": [null, {}] } } } }
            """);
        Assert.Equal(["a"], Loading());
        Assert.Equal(-1f, player.Last("Ad_Request_Interstitial").Payload["cpm_floor"]);

        player.Load(AdFormat.Interstitial, "a", cpm: 4);
        Assert.Equal(["b"], Loading());
        // The parent loaded at 4, so the waterfall offers 4 x 1.5 = 6 and the fixed 9. The higher
        // one is tried first, and 6 follows after the failure. The line of the unknown type does
        // not count, or 99 would be asked.
        Assert.Equal(9f, player.Last("Ad_Request_Interstitial").Payload["cpm_floor"]);

        player.Provider.DebugFailToLoad(AdFormat.Interstitial, "b");
        player.Host.Advance(21);
        Assert.Equal(6f, player.Last("Ad_Request_Interstitial").Payload["cpm_floor"]);

        string[] Loading() => [.. player.Ads.AdsOf(AdFormat.Interstitial).AdUnits.Where(unit => unit.IsLoading).Select(unit => unit.AdUnitId)];
    }

    [Fact]
    public void New_settings_reach_a_unit_without_taking_its_advert_away()
    {
        using var player = new AdsPlayer(Interstitials(AdsPlayer.Unit("1")));
        player.Load(AdFormat.Interstitial, "1", cpm: 1);
        Assert.True(player.Play());
        player.Load(AdFormat.Interstitial, "1", cpm: 1);
        var unit = Unit();

        Update(AdsPlayer.Unit("1", ", \"ranking_multiplier\": 7"));
        Assert.Same(unit, Unit());
        // A cpm of 1 is a revenue of 0.001 for one advert, and the new multiplier of 7 makes it
        // 0.007. The unit is still the same object, so its settings were exchanged in place.
        Assert.Equal(0.007, unit.RankingRevenue, 6);

        Update(AdsPlayer.Unit("2"));
        Assert.Equal("2", Unit().AdUnitId);

        AdUnit Unit() => player.Ads.AdsOf(AdFormat.Interstitial).AdUnits.First();

        // The settings are read when the slot is empty and begins anew.
        void Update(string units)
        {
            SDK.RemoteConfig.SetLocalOverrides($$"""{ "ad_remote_config": {{Interstitials(units)}} }""");
            SDK.RemoteConfig.NewValuesFetched([]);
            // Showing the loaded advert empties the slot, and only then are the new settings read.
            player.Play();
            if (Unit().AdUnitId == "1") player.Load(AdFormat.Interstitial, "1", cpm: 1);
        }
    }

    [Fact]
    public void An_expired_advert_is_replaced_when_the_player_returns()
    {
        using var player = new AdsPlayer(Interstitials(AdsPlayer.Unit("1")));
        player.Load(AdFormat.Interstitial, "1");
        player.Provider.DebugExpireAdUnit("1");
        // Drops the events of the first load, so that the comparison below holds only what the
        // return of the player causes.
        _ = player.Events;

        player.Host.Pause(true);
        player.Host.Advance(1);
        player.Host.Pause(false);
        player.Host.Advance(1);

        Assert.Equal("Expired_Interstitial Request_Interstitial", player.Events);
        Assert.False(player.Ads.HasCachedInterstitial);
    }

    /// <summary>
    /// The floor is 5 times a factor that starts at 1, moves by 0.2 and stays within 0.6 and 2.
    /// "ff" gives 5 x 0.6 = 3. Six failures give 3 as well, and one load after them leads straight
    /// to 0.8 and 4, because steps beyond the bound are not saved up. Eight loads stop at 2, and
    /// one failure then gives 1.8 and 9.
    /// </summary>
    [Theory]
    [InlineData("ff", 3f)]
    [InlineData("ffl", 4f)]
    [InlineData("ffffff", 3f)]
    [InlineData("ffffffl", 4f)]
    [InlineData("llllllllf", 9f)]
    public void A_floor_moves_with_the_results_and_leaves_its_bounds_at_once(string results, float expected)
    {
        using var player = new AdsPlayer(Interstitials(AdsPlayer.Unit("1")));
        var floor = new CpmFloorProvider(player.Ads.AdsOf(AdFormat.Interstitial).AdUnits.First())
        {
            BaseCpmFloor = 5,
            Settings = new() { Range = new() { Initial = 1, Step = 0.2f, Min = 0.6f, Max = 2 } },
        };

        foreach (var result in results)
        {
            if (result == 'l') floor.OnLoaded();
            else floor.OnFailedToLoad();
        }

        Assert.Equal(expected, floor.CpmFloor, 4);
    }

    [Fact]
    public void Faults_of_the_slots_are_named_with_their_place()
    {
        var config = JSON.Deserialize<AdsConfig>(
            $$"""
            { "interstitial_adslots": { "adslots": {
              "a": { "adunits": [{{AdsPlayer.Unit("1")}}, {{AdsPlayer.Unit("")}}, {{AdsPlayer.Unit("")}}] },
              "b": { "parent": "z", "adunits": [{{AdsPlayer.Unit("1")}}] },
              "c": {} } }, "rewarded_video_adslots": {} }
            """)!;

        // The order of the errors is part of the check. The two units with an empty id in "a" are
        // not reported as duplicates, while "1" in two slots is.
        Assert.Equal(
            ["InterstitialAdSlots: Adunit \"1\" is added to two adslots: \"b\" and \"a\"", "InterstitialAdSlots: Adslot \"c\" has no adunits",
                "InterstitialAdSlots: Adslot \"b\" has invalid parent \"z\"", "RewardedAdSlots: AdSlots is missing"],
            ((IValidatable)config).Validate().Errors);
    }
}
