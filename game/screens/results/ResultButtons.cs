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

    public static SceneObject Small(string name, Sprite glyph, Action clicked) =>
        Pieces.Button(name, ButtonStyle.Paper, new(146), clicked, Pieces.Picture(glyph, 78, Inks.Brown, new(0, 4)));

    public static SceneObject Wide(string name, string term, Sprite glyph, Action clicked) => Pieces.Button(
        name, ButtonStyle.Paper, new(414, 130), clicked, Pieces.Line(20, Pieces.Sign(glyph, 66, Inks.Brown), Texts.Fill(Texts.On(ButtonStyle.Paper, 50), term)));
}
