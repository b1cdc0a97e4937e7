/*
 * Loops a tapping hand with a spreading ring over a point in the world. Callers place it with
 * MoveToTile or MoveTo and show or hide it with SetActive; neither calls the other, and the
 * pointer starts transparent because its fade group begins at alpha 0.
 */
using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>A hand that taps on what the player is to touch.</summary>
public sealed class TutorialPointer : Component
{
    const float HandSize = 230;
    const float SecondsPerTap = 0.9f;
    const float FadeSeconds = 0.18f;

    /// <summary>The finger tip touches the lower right of a tile, so that its picture can be seen.</summary>
    static readonly Vector2 Tip = new(38, -40);

    /// <summary>
    /// Added to Tip it gives the hand's resting place, (38 + 58, -40 - 94) = (96, -134), while the
    /// ring stays at Tip.
    /// </summary>
    static readonly Vector2 TipToMiddle = new(58, -94);

    /// <summary>
    /// The hand is lowest at 0.16 s; the ring lights up between 0.15 and 0.18 s and has faded out
    /// by 0.7 s, so it seems to spring from the touch.
    /// </summary>
    static readonly Clip<TutorialPointer> Tap = new("Tap", SecondsPerTap, loops: true)
    {
        Tracks =
        [
            new((pointer, y) => pointer.hand.Box.Position = Tip + TipToMiddle + new Vector2(0, y), new Curve(new(0, 0), new(0.16f, -12), new(0.4f, 0), new(SecondsPerTap, 0))),
            new((pointer, size) => pointer.ring.Object.Box.Size = new(size), new Curve(new(0, 60), new(0.16f, 60), new(0.7f, 150), new(SecondsPerTap, 150))),
            new((pointer, alpha) => pointer.ring.Color = Inks.Sun.WithAlpha(alpha), new Curve(new(0, 0), new(0.15f, 0), new(0.18f, 0.9f), new(0.7f, 0), new(SecondsPerTap, 0))),
        ],
    };

    public static readonly Template<TutorialPointer> Template = new(pointer => new("Tutorial Pointer")
    {
        Components = [pointer, pointer.fade, new ClipPlayer(Tap) { PlayWhenShown = Tap.Name }],
        Children =
        [
            new("Glow") { Box = { Size = new(330, 330) }, Components = [new Image { Sprite = Art.Glow, Color = Inks.Sun.WithAlpha(0.2f) }] },
            new("Ring") { Box = { Position = Tip }, Components = [pointer.ring = new Image { Sprite = Art.Ring }] },
            pointer.hand = new("Hand") { Box = { Size = new(HandSize, HandSize) }, Components = [new Image { Sprite = Art.Hand }] },
        ],
    });

    [Service] readonly ITileWorldPositionsProvider positionProvider = null!;
    readonly UiGroup fade = new() { Alpha = 0 };
    SceneObject hand = null!;
    Image ring = null!;

    public void SetActive(bool visible)
    {
        // Without this, hiding right after showing would leave two fades pulling at the same
        // alpha.
        Tween.KillAll(fade);
        fade.FadeTo(visible ? 1 : 0, FadeSeconds);
    }

    public void MoveToTile(Tile tile) => MoveTo(positionProvider.GetWorldPosition(tile.Position));

    /// <summary>
    /// Only x and y follow the target; the pointer keeps its own depth.
    /// </summary>
    public void MoveTo(Vector3 position) => Object.WorldPosition = position with { Z = Object.WorldPosition.Z };
}
