/*
 * Pairs a token picture with the ink and optional outline of its number, in four shared instances.
 * Of picks one from state and difficulty, testing won before hard, and Dress copies it onto an
 * image and a label.
 */
using Engine;

namespace Tiles;

/// <summary>The colours of a level's token.</summary>
sealed class LevelNodeLook
{
    static readonly LevelNodeLook Won = new("done", Color.Parse("#B02F48"));
    static readonly LevelNodeLook Next = new("current", Color.White, Inks.Green);
    static readonly LevelNodeLook Hard = new("hard", Color.White, Inks.Violet);
    static readonly LevelNodeLook Closed = new("locked", Color.Parse("#6E6A94"));

    readonly Sprite token;
    readonly Color ink;
    readonly Outline? outline;

    LevelNodeLook(string name, Color ink, Color? line = null)
    {
        (token, this.ink) = (Sprite.Svg($"art/parts/node-{name}", 160, 144), ink);
        if (line is { } color) outline = new(color);
    }

    /// <summary>A hard level is violet until it is won.</summary>
    public static LevelNodeLook Of(LevelNodeStates state, bool isHard) => state switch
    {
        LevelNodeStates.Default => Won,
        _ when isHard => Hard,
        LevelNodeStates.Current => Next,
        _ => Closed,
    };

    /// <summary>
    /// The outline is assigned even when it is null, so a label dressed before as current or hard
    /// loses its old one.
    /// </summary>
    public void Dress(Image ground, Label number) => (ground.Sprite, number.Color, number.Outline) = (token, ink, outline);
}
