/*
 * Plays the update popup from the question to the payment, against a served game whose update.json
 * lies in a temporary content folder. Start writes that file and opens the game as version 1.0.0,
 * and Restart opens it again under whichever version a test chooses. Both go through Open, so each
 * return lets six seconds pass before anything is checked. Coins, Top and Click ask the container
 * of the current scene, which means that they need a running game.
 */
using Engine;
using Halvark.UI;
using Tiles;

namespace Desktop.Tests;

public class AppUpdateTests : IDisposable
{
    readonly string content = Directory.CreateTempSubdirectory("tiles-").FullName;

    public void Dispose() => Directory.Delete(content, recursive: true);

    /// <summary>Only who pressed the button and really comes back with a newer version is paid, and that once.</summary>
    [Theory]
    [InlineData("force", true, false, "1.1.0", 30)]
    [InlineData("soft", true, false, "1.1.0", 30)]
    [InlineData("soft", true, true, "1.1.0", 0)]
    [InlineData("soft", false, false, "1.1.0", 0)]
    [InlineData("soft", true, false, "1.0.0", 0)]
    public void An_update_pays_what_it_promised(string type, bool isAccepted, bool isLeft, string version, int paid)
    {
        using var game = Start(type);
        var coins = Coins(game);
        Assert.IsType<UpdatePopup>(Top(game));
        if (isAccepted) Click(game, "update/now");
        Assert.Equal(isAccepted ? 1 : 0, game.Host.OpenedLinks.Count);
        // A forced popup has to survive the back key, while a soft one gives way to the home
        // screen. With isLeft the button was pressed before, so closing the popup afterwards
        // forfeits the 30 coins.
        if (isLeft || type == "force")
        {
            game.Host.Press(Key.Escape);
            game.Host.Advance(3);
            Assert.IsType(type == "force" ? typeof(UpdatePopup) : typeof(HomeScreen), Top(game));
        }

        Restart(game, version);
        // An unpaid return ends in one of two places: still on 1.0.0 the popup asks again, on
        // 1.1.0 there is nothing left to ask.
        Assert.IsType(paid > 0 ? typeof(RewardsScreen) : version == "1.0.0" ? typeof(UpdatePopup) : typeof(HomeScreen), Top(game));
        if (paid > 0) Click(game, "rewards/claim");
        game.Host.Advance(3);
        Assert.Equal(coins + paid, Coins(game));

        // A second start under the same version must add nothing, so the sum stays at 30 more and
        // does not become 60.
        Restart(game, version);
        Assert.Equal(coins + paid, Coins(game));
    }

    [Fact]
    public void Rewards_that_a_closed_program_has_not_given_come_at_the_next_start()
    {
        using var game = Start("force");
        var coins = Coins(game);
        Click(game, "update/now");
        Restart(game, "1.1.0");
        Assert.IsType<RewardsScreen>(Top(game));

        // The rewards screen was open but nothing was claimed, so the coins have to arrive without
        // the screen or a click.
        Restart(game, "1.1.0", killed: true);
        Assert.IsType<HomeScreen>(Top(game));
        Assert.Equal(coins + 30, Coins(game));
    }

    [Fact]
    public void A_version_that_cannot_be_read_is_not_asked_to_update()
    {
        using var game = Start("force");
        Restart(game, "nightly");
        Assert.IsType<HomeScreen>(Top(game));
    }

    static int Coins(ServedGame game) => Get<IInventory>(game).GetItemCount("coins");

    static UIScreenWithoutIntent Top(ServedGame game) => Get<INavigation>(game).Stack[^1];

    static T Get<T>(ServedGame game) => game.Host.App.Scenes.Current!.Container.Get<T>();

    static void Click(ServedGame game, string button)
    {
        // Only the top screen is searched, and Single throws if it has no button or several
        // buttons of that name.
        game.Host.Click(Top(game).Object.Below<HalvarkButton>().Single(it => it.Object.Name == button).Object);
        game.Host.Advance(1);
    }

    /// <summary>The server asks versions before 1.1 to update.</summary>
    ServedGame Start(string type)
    {
        Directory.CreateDirectory(Path.Combine(content, "server"));
        File.WriteAllText(Path.Combine(content, "server", "update.json"), $$"""{"version": "1.1.0", "type": "{{type}}", "rewards": [{"reward_type": "coins", "quantity": 30}]}""");
        var game = new ServedGame(content);
        game.Host.App.Preferences.Set("tiles_last_level_won", 3);
        game.Host.App.Preferences.Set("TilesMapLastLevelUnlockShown", 4);
        Open(game, "1.0.0", () => game.Start(ProjectScene.Recipe));
        return game;
    }

    static void Restart(ServedGame game, string version, bool killed = false) => Open(game, version, () => game.Restart(ProjectScene.Recipe, killed));

    static void Open(ServedGame game, string version, Action start)
    {
        // The version has to be set before the start, because the game compares it while it opens.
        game.AppVersion = version;
        start();
        game.Host.Advance(6);
    }
}
