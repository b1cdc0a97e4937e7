/*
 * Builds the row of buttons at the foot of a result and the two sizes of button that go into it
 * beside the play button. ResultScreen and LossView share it, so their buttons stand at the same
 * height.
 */
using Engine;

namespace Tiles;

/// <summary>The ways on from the end of a game.</summary>
static class ResultButtons
{
    /// <summary>At the lower edge of the paper.</summary>
    public static SceneObject Row(params SceneObject[] buttons) => new("Ways On")
    {
        Box = { Anchors = Anchors.MiddleAt(0.5f, 0), Size = new(860, 156), Position = new(0, 143) },
        Components = [new Row { Gap = new(30, 0) }],
        Children = buttons,
    };

    public static SceneObject Small(WaySign sign, Action clicked) =>
        Pieces.Button(sign.Name, ButtonStyle.Paper, new(146), clicked, Pieces.Picture(sign.Picture, 78, sign.Color, new(0, 4)));

    /// <summary>
    /// Two of these and the gap of 30 make 858, which just fits the row of 860.
    /// </summary>
    public static SceneObject Wide(WaySign sign, Action clicked) => Pieces.Button(
        sign.Name, ButtonStyle.Paper, new(414, 130), clicked, Pieces.Line(20, Pieces.Sign(sign.Picture, 66, sign.Color), Texts.Fill(Texts.On(ButtonStyle.Paper, 50), sign.Term)));
}
