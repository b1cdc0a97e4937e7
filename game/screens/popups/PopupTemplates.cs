/*
 * Builds popups that ask a question: a title, a sentence, and a Yes and a No button in a column.
 * Question takes the popup type, so a subclass of SimplePopup gets the same look.
 */
using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>The look of the general popups.</summary>
public static class PopupTemplates
{
    public static readonly Template<SimplePopup> Simple = Question<SimplePopup>();

    public static Template<T> Question<T>() where T : SimplePopup, new() => new(popup =>
    {
        // The assignment inside the call keeps the label on the popup, where its text can still be
        // changed later.
        popup.YesButton = Pieces.Button("Yes", ButtonStyle.Green, new(560, 160), popup.YesButtonClicked, Texts.Place(popup.YesButtonText = Texts.On(ButtonStyle.Green, 60), null, Anchors.Fill, new(-84, 0)));
        popup.NoButton = Pieces.Button("No", ButtonStyle.Paper, new(480, 130), popup.NoButtonClicked, Texts.Place(popup.NoButtonText = Texts.On(ButtonStyle.Paper, 46), null, Anchors.Fill, new(-84, 0)));
        // The 314 of the button box is the height of its column: 160 for Yes, a gap of 24, and 130
        // for No.
        return PopupFrame.Build(popup, new(960, 760), PopupFrame.Title(null, popup.Title = Texts.Title(62)), null,
            Texts.Place(popup.Text = Texts.Sentence(42), null, Anchors.Top, new(760, 200), new(0, -140)),
            new("Buttons")
            {
                Box = { Anchors = Anchors.Bottom, Size = new(560, 314), Position = new(0, 76) },
                Components = [new Column { Gap = new(0, 24) }],
                Children = [popup.YesButton, popup.NoButton],
            });
    });
}
