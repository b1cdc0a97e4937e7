/*
 * Counts down three seconds on a dial and tells through CloseTaskResult whether they ran out.
 * OnFrame does all the work: it lowers the time left, redraws dial and number, and at zero sets
 * the result and changes the message. The card then stays until it is closed.
 */
using System.Globalization;
using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>Takes the place of a video while there is no ad network. Closed before its time is up, it pays nothing.</summary>
public sealed class RewardedVideoCard : UIScreen<EmptyIntent>
{
    const float Seconds = 3;

    public static readonly Template<RewardedVideoCard> Template = new(card =>
    {
        card.dial = new() { Sprite = Art.DialFill, FillKind = FillKind.Radial };
        return PopupFrame.Build(
            card, new(960, 800), PopupFrame.Title("advert/title"), card.Close,
            Pieces.Picture(Art.Film, 230).At(Anchors.Top, 0, -130),
            new("Message") { Box = { Anchors = Anchors.Top, Size = new(760, 130), Position = new(0, -370) }, Components = [Texts.Sentence(40), card.message = new() { Term = "advert/running" }] },
            new("Dial")
            {
                Box = { Anchors = Anchors.Bottom, Size = new(152), Position = new(0, 100) },
                Components = [new Image { Sprite = Art.Dial }],
                Children = [new("Fill") { Box = { Anchors = Anchors.Fill }, Components = [card.dial] }, Texts.Fill(card.number = Texts.Heading(56))],
            });
    });

    Image dial = null!;
    Label number = null!;
    LocalisedLabel message = null!;
    float left = Seconds;

    protected override void OnFrame(float delta)
    {
        // The result also marks the end of the countdown, so nothing is redrawn after it.
        if (CloseTaskResult) return;
        left = MathF.Max(0, left - delta);
        // With 2.1 seconds left the dial is 0.7 full and the number, rounded up, reads 3; it reads
        // 0 only when the time is up.
        dial.Fill = left / Seconds;
        number.Text = MathF.Ceiling(left).ToString(CultureInfo.InvariantCulture);
        if (left > 0) return;
        CloseTaskResult = true;
        message.Term = "advert/done";
    }
}
