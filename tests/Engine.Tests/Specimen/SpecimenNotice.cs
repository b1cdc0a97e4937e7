/*
 * Shows a card that fades and grows in, stays, fades out and starts again, with no input from
 * outside. Template builds the object and ties the component to its UiGroup, and the Animator
 * walks the state graph, whose clips write to that group and to the object's scale. One round
 * takes 0.4 + 1 + 0.2 = 1.6 seconds.
 */
namespace Engine.Tests;

/// <summary>A screen that opens, waits, closes, and begins anew.</summary>
sealed class SpecimenNotice : Component
{
    static readonly Sprite Card = Sprite.Svg("art/parts/card", 160, 160, new(48));

    /// <summary>
    /// The card is opaque after 0.2 seconds but grows until 0.4. Vanish leaves the scale alone, so
    /// this clip brings it back to 0.6 in the next round.
    /// </summary>
    static readonly Clip<SpecimenNotice> Appear = new("Appear", 0.4f)
    {
        Tracks = [new((n, v) => n.Group.Alpha = v, Curve.Smooth(0, 1, 0.2f)), new((n, v) => n.Object.Scale = new(v), Curve.Smooth(0.6f, 1, 0.4f))],
    };
    /// <summary>
    /// Has no tracks and serves purely as a pause of one second.
    /// </summary>
    static readonly Clip<SpecimenNotice> Stay = new("Stay", 1);
    static readonly Clip<SpecimenNotice> Vanish = new("Vanish", 0.2f) { Tracks = [new((n, v) => n.Group.Alpha = v, Curve.Smooth(1, 0, 0.2f))] };

    /// <summary>
    /// Static fields are set from top to bottom and this one reads the three clips, so it must stay
    /// below them.
    /// </summary>
    static readonly StateGraph<SpecimenNotice> Graph = new()
    {
        States = [new("Open") { Clip = Appear, Next = "Idle" }, new("Idle") { Clip = Stay, Next = "Close" }, new("Close") { Clip = Vanish, Next = "Open" }],
    };

    public static readonly Template<SpecimenNotice> Template = new(n => new("Notice")
    {
        Box = { Anchors = Anchors.Top, Position = new(0, -60), Size = new(800, 220) },
        Components = [n, n.Group = new(), new Animator(Graph), new Image { Sprite = Card }],
        Children =
        [
            new("Text")
            {
                Box = { Anchors = Anchors.Fill },
                Components = [new Label { Text = "The <color=#E4572E>animated</color> screen", Size = 52, Color = Color.Parse("#3B2A4A") }],
            },
        ],
    });

    /// <summary>
    /// Set by the template while it lists the components. The clips use it unchecked, so a notice
    /// has to be made through Template.
    /// </summary>
    UiGroup Group { get; set; } = null!;
}
