/*
 * Tests which answer a popup gives for its buttons and for the back key. Each case shows the popup
 * on a stack, closes it in one way, then compares the awaited result with the actions that ran.
 */
using Engine;
using Halvark.UI;

namespace Halvark.Tests;

public class SimplePopupTests
{
    static readonly Template<SimplePopup> Popup = new(popup => new("Popup")
    {
        Components = [popup],
        Children =
        [
            new() { Components = [popup.Title = new()] }, new() { Components = [popup.Text = new()] }, popup.NoButton = new("No"),
        ],
    });

    /// <summary>
    /// Back means no while there is a no button; without one, yes is the sole answer left, so back
    /// gives yes.
    /// </summary>
    [Theory]
    [InlineData(true, "yes", true)]
    [InlineData(true, "no", false)]
    [InlineData(true, "back", false)]
    [InlineData(false, "back", true)]
    public void Closing_a_popup_without_a_button_is_the_milder_answer(bool hasNoButton, string way, bool isYes)
    {
        using var host = new TestHost();
        var acts = new List<string>();
        var stack = host.ShowStack(Popup);
        stack.HandleAndroidBackButton = true;
        var answer = stack.ShowPopup<SimplePopup>(new()
        {
            HasNoButton = hasNoButton,
            Message = "Leave?",
            YesButtonAction = () => acts.Add("yes"),
            NoButtonAction = () => acts.Add("no"),
        });
        host.Frame(0.1);
        var popup = (SimplePopup)stack.Stack[^1];
        // No title was passed, so "Warning" is the popup's own default.
        Assert.Equal(("Warning", "Leave?", hasNoButton), (popup.Title!.Text, popup.Text!.Text, popup.NoButton!.Active));

        if (way == "yes") popup.YesButtonClicked();
        else if (way == "no") popup.NoButtonClicked();
        else host.Press(Key.Escape);
        Assert.Equal(isYes, host.Complete(answer));
        // Comparing the whole list also proves that just one action ran, and ran once.
        Assert.Equal([isYes ? "yes" : "no"], acts);
    }
}
