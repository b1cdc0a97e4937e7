/*
 * Plays one level against a fake web and reads back what the game posted to the live-ops server.
 * The requests are parsed in the order they were recorded, then split into triggers, which say
 * what happened, and attributes, which say how the player stands. The fake answers are empty
 * objects, so only the sending side is tested.
 */
using System.Text;
using Engine;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Tiles.Tests;

public class LiveOpsManagerTests
{
    /// <summary>By this the server decides which events and popups a player gets.</summary>
    [Fact]
    public void The_server_learns_who_plays_what_and_how_far_the_player_is()
    {
        const string server = "https://liveops-production.invalid/api/v1/";
        using var game = new RunningGame();
        var web = (FakeWeb)App.Current.Web;
        web.On("POST", server + "init", _ => WebAnswer.Received(200, "{}"));
        web.On("POST", server + "campaigns", _ => WebAnswer.Received(200, "{}"));
        var coins = game.Get<IInventory>().GetItemCount(InventoryItemIds.Coins);
        game.OpenLevel();
        game.WinLevel();
        game.Advance(8);
        // What has changed goes along with the next occasion.
        game.Get<GameProcess>().ExitGame("Game_End");
        game.Advance(8);

        var sent = web.Requests.Where(request => request.Url.StartsWith(server)).Select(request => JObject.Parse(Encoding.UTF8.GetString(request.Body!))).ToList();
        // A trigger may be sent more than once; DistinctBy keeps the first of each key, so
        // game_start is compared with the balance from before the level.
        var triggers = sent.SelectMany(body => body["triggers"]!).DistinctBy(trigger => trigger["key"]).ToDictionary(trigger => (string)trigger["key"]!, trigger => trigger["arguments"]!);
        Assert.Equal(["app_install", "app_open", "game_start", "saga_view"], triggers.Keys.Order());
        Assert.Equal(
            $$"""{"session_games_counter":1,"consec_losses":0,"coin_balance":{{coins}},"current_saga_level":1,"watched_rv_in_lt":0,"map_views_counter":1}""",
            triggers["game_start"].ToString(Formatting.None));

        var attributes = new JObject();
        // Here a later value replaces an earlier one, so the balance compared below is the one
        // after the win.
        foreach (var attribute in sent.SelectMany(body => body["attributes"]!)) attributes[(string)attribute["key"]!] = attribute["arguments"]!["value"];
        Assert.Equal((1, 1, 1), ((int)attributes["saga_current_level"]!, (int)attributes["saga_current_chapter"]!, (int)attributes["lifetime_games_classic"]!));
        Assert.Equal(game.Get<IInventory>().GetItemCount(InventoryItemIds.Coins), (int)attributes["current_balance"]!);
    }
}
