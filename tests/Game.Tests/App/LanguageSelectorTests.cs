/*
 * Checks which language a game starts with, how the player's choice outlives a restart, and how
 * the player steps through the languages on offer. The first test makes a plugin report a given
 * system locale; the second gives a running game its own popup list.
 */
using Engine;
using Halvark;

namespace Tiles.Tests;

public class LanguageSelectorTests
{
    [Theory]
    [InlineData("de-AT", "de")]
    [InlineData("pt-PT", "pt-BR")]
    [InlineData("xx-YY", "en")]
    public void The_first_start_speaks_like_the_system_and_later_ones_like_the_player(string system, string expected)
    {
        using var host = new TestHost();
        Assert.Equal(expected, Start(host).CurrentLanguageCode);
        Start(host).SetCurrentLanguageCode("fr");

        using var again = host.Restart();
        Assert.Equal("fr", Start(again).CurrentLanguageCode);

        // Serves a fresh host and a running one alike: the locale and the game are set up only
        // while there is no current scene, so a second call just lets time pass and fetches the
        // selector.
        LanguageSelector Start(TestHost host)
        {
            host.Frame(0);
            if (host.App.Scenes.Current == null)
            {
                Plugins.Registered["com.halvark.languageCode.LanguageCode"] = new() { ["getDefaultLocale"] = _ => system };
                host.Start(ProjectScene.Recipe);
            }

            host.Advance(4);
            return host.App.Scenes.Lasting.Container.Get<LanguageSelector>();
        }
    }

    [Fact]
    public void Only_languages_with_a_name_and_a_flag_are_offered()
    {
        using var game = new RunningGame();
        var languages = game.Get<LanguageSelector>();
        TileGameConfig.LocalizationsConfig = new() { LanguagesInPopup = ["system", "fr", "FR", "xx", "current"] };
        languages.SetCurrentLanguageCode("pl");
        // Here "system" yields en and "current" yields pl, while the repeated FR and the unknown
        // xx drop out.
        languages.Init();
        Assert.Equal(["en", "fr", "pl"], languages.Languages);
        // After Init the first step leads to fr, so stepping begins at en and not at the pl set
        // before. The third step wraps round to en.
        foreach (var next in (string[])["fr", "pl", "en"])
        {
            languages.SwitchBetweenLanguages(1);
            Assert.Equal(next, languages.CurrentLanguageCode);
        }

        languages.SwitchBetweenLanguages(-1);
        Assert.Equal("pl", languages.CurrentLanguageCode);
    }
}
