/*
 * Shows the rating popup twice, answering No and then Yes, and checks that a link is opened and
 * the asking ends only after the Yes.
 */
using Halvark;
using Tiles;

namespace Desktop.Tests;

public class RatingTests
{
    [Fact]
    public void The_player_is_asked_for_a_rating_until_one_is_promised()
    {
        using var game = new ServedGame().Start(ProjectScene.Recipe);
        game.Host.Advance(6);
        // The condition of one app start and no game start is what new(1, 0) stands for below, so
        // only an earlier promise can make ShouldShow false.
        SDK.RemoteConfig.SetLocalOverrides("""{ "popups": { "triggers": { "Rate_Us": { "conditions": [{ "app_starts": [1], "game_starts": [0] }] } } } }""");
        var popup = new TileGameRateUsPopup(game.Host.App.Scenes.Current!.Container.Get<TileGameFrontNavigation>());
        foreach (var answer in new[] { "No", "Yes" })
        {
            Assert.True(popup.ShouldShow(new(1, 0)));
            Assert.Empty(game.Host.OpenedLinks);
            var shown = popup.Show("Game_Screen");
            game.Host.Advance(0.2);
            game.Host.Click(game.Host.App.Scenes.Find(answer)!);
            game.Host.Complete(shown);
        }

        Assert.Single(game.Host.OpenedLinks);
        Assert.False(popup.ShouldShow(new(1, 0)));
    }
}
