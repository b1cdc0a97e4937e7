/*
 * Checks that a privacy notice is shown once its text keys are known to the game, and otherwise
 * stays pending. The notice comes in as JSON for a new player, and the two cases differ in the key
 * of one button.
 */
using Halvark;
using Halvark.UI;

namespace Tiles.Tests;

public class NoticeTests
{
    [Theory]
    [InlineData("privacy_notice/view_button", true)]
    [InlineData("privacy_notice/of_a_later_version", false)]
    public void A_notice_waits_until_the_game_has_its_texts(string button, bool isShown)
    {
        using var game = RunningGame.ForNewPlayer(6, $$"""
            { "notices": [{ "id": 7, "type": "privacy_policy", "data": {
              "url": "https://halvark.example/privacy", "title_translation_key": "privacy_notice/title", "body_translation_key": "privacy_notice/description",
              "button_ok_translation_key": "privacy_notice/ok_button", "button_view_policy_translation_key": "{{button}}" } }] }
            """);

        Assert.Equal(isShown, game.TopScreen is SimplePopup);
        Assert.Equal(!isShown, Notices.Instance.HasPendingNotices("privacy_policy"));
        if (!isShown) return;
        // "No" is the button that opens the policy, so the link from the notice must have been
        // opened.
        game.Click("No");
        Assert.Equal(["https://halvark.example/privacy"], game.OpenedLinks);
    }
}
