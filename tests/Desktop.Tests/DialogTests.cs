/*
 * Asks questions through NativePopups and answers them as a player would, with a click or the back
 * key. ShowPopup returns a task that stays open until the answer, so the tests hold it, press
 * something and then complete it. The last test draws the whole game and compares how dark it gets
 * behind a question.
 */
using Engine;
using Halvark;
using Tiles;

namespace Desktop.Tests;

public class DialogTests
{
    [Theory]
    [InlineData("Yes", true)]
    [InlineData("No", false)]
    [InlineData("back key", false)]
    public void The_pressed_button_answers(string button, bool answer)
    {
        using var host = new TestHost();
        DesktopPlugins.Register(new([]));
        host.Advance(0.1);
        var asked = NativePopups.ShowPopup("Leave?", "Your level is kept.", "Leave", "Stay");
        host.Advance(0.1);
        Assert.False(asked.IsCompleted);

        if (button == "back key") host.Press(Key.Escape);
        else host.Click(host.App.Scenes.Find(button)!);

        Assert.Equal(answer, host.Complete(asked));
        Assert.Null(host.App.Scenes.Find("Dialog"));
    }

    [Fact]
    public void The_back_key_answers_the_question_that_lies_on_top()
    {
        using var host = new TestHost();
        DesktopPlugins.Register(new([]));
        host.Advance(0.1);
        var (below, onTop) = (NativePopups.ShowPopup("Leave?", "", "Leave", "Stay"), NativePopups.ShowPopup("Really?", "", "Yes", "No"));
        host.Press(Key.Escape);
        host.Advance(0.5);
        // One press answers one question: the later one is done, and the one below still waits.
        Assert.Equal((false, true), (below.IsCompleted, onTop.IsCompleted));
    }

    [Fact]
    public void A_question_over_or_after_a_popup_dims_the_game_no_more_than_another()
    {
        using var game = new ServedGame().Start(ProjectScene.Recipe);
        var host = game.Host;
        host.Advance(6);
        host.Draw();
        var usual = BrightnessBehindQuestion();
        host.Click(host.App.Scenes.Find("Settings")!);
        host.Advance(1);
        Assert.Equal(usual, BrightnessBehindQuestion(), 0.02f);
        host.Press(Key.Escape);
        // Just one short frame passes after the back key, so the question comes while the settings
        // popup is only beginning to leave.
        host.Frame(0.01);
        Assert.Equal(usual, BrightnessBehindQuestion(), 0.02f);

        float BrightnessBehindQuestion()
        {
            var asked = NativePopups.ShowPopup("Leave?", "", "Leave", "Stay");
            host.Advance(0.4);
            // The green of a point near the left edge stands for the brightness of the game behind
            // the question.
            var brightness = host.Draw()[20, 300].G;
            // The question is answered before returning, so that the next measurement does not
            // begin with it still open.
            host.Click(host.App.Scenes.Find("Yes")!);
            host.Complete(asked);
            return brightness;
        }
    }
}
