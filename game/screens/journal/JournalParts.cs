/*
 * Builds the header and the bottom bar that journal pages share, so that they agree in size and
 * place. The caller owns the label passed to Header and fills in its numbers itself; the bar takes
 * finished buttons, among them the one from MapButton.
 */
using Engine;

namespace Tiles;

/// <summary>What the pages of the journal have in common.</summary>
static class JournalParts
{
    /// <summary>Up to where the bar covers a page; above it lies only its shadow.</summary>
    public const float BarEdge = NavigationButtons.BarHeight - 20;

    /// <summary>The title of a page, and how many of its places are done.</summary>
    public static SceneObject Header(string? title, LocalisedLabel places)
    {
        var count = Texts.Place(Texts.Sentence(40), null, Anchors.Fill, default);
        // Keeps the count on one line, as the row sizes its children and sets it beside the photo
        // sign.
        count.Get<Label>()!.Wraps = false;
        // Belongs to the caller, who can go on setting its parameters after the header is built.
        count.Add(places);
        return new("Header")
        {
            Box = { Anchors = Anchors.Top, Size = new(1080, 288) },
            Children =
            [
                new("Ribbon")
                {
                    Box = { Anchors = Anchors.Top, Size = new(680, 150), Position = new(0, -44) },
                    Components = [new Image { Sprite = Art.Ribbon }],
                    Children = [Texts.Place(Texts.Title(70), title, Anchors.Fill, new(-180, -50), new(0, 15))],
                },
                new("Places")
                {
                    Box = { Anchors = Anchors.Top, Size = new(700, 70), Position = new(0, -210) },
                    Components = [new Row { SizesChildren = true, Gap = new(18, 0) }],
                    Children = [Pieces.Sign(Art.Photo, 66), count],
                },
            ],
        };
    }

    /// <summary>
    /// The width of 0 adds nothing to the stretched anchors, so the bar is as wide as its parent.
    /// The buttons keep the anchors they come with.
    /// </summary>
    public static SceneObject Bar(params SceneObject[] buttons) => new("Bar")
    {
        Box = { Anchors = Anchors.FillBottom, Size = new(0, NavigationButtons.BarHeight) },
        Components = [new Image { Sprite = Art.NavigationBar }, new HitArea()],
        Children = buttons,
    };

    /// <summary>
    /// Where the button leads is up to the caller; this fixes its look and its place in the middle
    /// of the bar.
    /// </summary>
    public static SceneObject MapButton(Action clicked) =>
        Pieces.Button("Map", ButtonStyle.Paper, new(520, 160), clicked,
            Pieces.Line(26, Pieces.Sign(Art.Map, 92, ButtonStyle.Paper.Glyph), Texts.Fill(Texts.On(ButtonStyle.Paper, 70), "result_screen_loss/map"))).At(Anchors.Center, 0, -10);
}
