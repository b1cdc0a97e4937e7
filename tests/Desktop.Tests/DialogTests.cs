using Engine;
using Halvark;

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
        Assert.Equal((false, true), (below.IsCompleted, onTop.IsCompleted));
    }
}
