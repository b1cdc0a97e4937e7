/*
 * Draws one place of the hand bar, with an optional end cap and a glow laid over both. The glow's
 * alpha belongs to the animator: its clips write it, while StartGlow, StopGlow and StartAnimation
 * only set the flag or trigger that picks the clip. HandViewUI decides which slots carry caps and
 * which way these face.
 */
using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>A place for one tile in the hand bar.</summary>
public sealed class Slot : Component
{
    /// <summary>
    /// The names double as animator triggers, so a new value needs a transition whose On has the
    /// same name.
    /// </summary>
    public enum SlotAnimations
    {
        On,
    }

    /// <summary>
    /// Holds the alpha at 0, so that no rest of a glow stays visible after a change of state.
    /// </summary>
    static readonly Clip<Slot> Rest = new("Rest", 0) { Tracks = [new((s, v) => s.Glow.Alpha = v, Curve.Constant(0))] };

    static readonly Clip<Slot> Flash = new("Flash", 0.4f)
    {
        Tracks = [new((s, v) => s.Glow.Alpha = v, new(new(0, 0), new(0.12f, 0.7f), new(0.4f, 0)))],
    };

    /// <summary>
    /// Fades from 0 to 1 and back within a second, so the loop closes without a jump.
    /// </summary>
    static readonly Clip<Slot> Glowing = new("Glowing", 1, loops: true)
    {
        IsCalm = true,
        Tracks = [new((s, v) => s.Glow.Alpha = v, new(new(0, 0), new(0.5f, 1), new(1, 0)))],
    };

    /// <summary>
    /// The flash starts only from Idle and returns there by itself. The way into Glowing names no
    /// From, so a glow need not wait for a flash to end.
    /// </summary>
    static readonly StateGraph<Slot> Graph = new()
    {
        States = [new("Idle") { Clip = Rest }, new("On") { Clip = Flash, Next = "Idle" }, new("Glowing") { Clip = Glowing }],
        Transitions =
        [
            new("Idle") { From = "Glowing", If = a => !a.Bool("IsGlowing") },
            new("Glowing") { If = a => a.Bool("IsGlowing") },
            new("On") { From = "Idle", On = "On" },
        ],
    };

    // Tiles lie a little above the middle, since their lower side is seen too.
    public static readonly Template<Slot> Template = new(slot => new("Slot")
    {
        Box = { Size = HandArt.SlotSize, Pivot = new(0.5f, 105f / 190) },
        Components = [slot, slot.Animator = new Animator(Graph), slot.Well = new Image { Sprite = HandArt.Slot }],
        Children =
        [
            new("Cap") { Box = { Size = HandArt.CapSize, Pivot = HandArt.CapPivot }, Components = [slot.Graphic = new Image()] },
            new("Glow")
            {
                Box = { Anchors = Anchors.Fill },
                Components = [slot.Glow = new UiGroup { Alpha = 0 }],
                Children =
                [
                    new("Well") { Box = { Size = HandArt.GlowSize }, Components = [new Image { Sprite = HandArt.Glow }] },
                    new("Cap")
                    {
                        Box = { Size = HandArt.GlowCapSize, Pivot = HandArt.GlowCapPivot },
                        Components = [slot.GlowGraphic = new Image()],
                    },
                ],
            },
        ],
    });

    /// <summary>The end of the bar, on slots that are one.</summary>
    public Image Graphic = null!;

    /// <summary>
    /// The glowing counterpart of the cap. It sits inside the glow group and so fades with it.
    /// </summary>
    public Image GlowGraphic = null!;

    public Image Well = null!;

    /// <summary>All that glows.</summary>
    public UiGroup Glow = null!;

    public Animator Animator = null!;

    /// <summary>Null for slots that are no end of the bar.</summary>
    public void SetSprites(Sprite? sprite, Sprite? glowSprite)
    {
        (Graphic.Override, GlowGraphic.Override) = (sprite, glowSprite);
        (Graphic.Enabled, GlowGraphic.Enabled) = (sprite != null, glowSprite != null);
    }

    /// <summary>
    /// Both caps turn together, or the glow would show on the wrong side of the slot.
    /// </summary>
    public void SetSpriteRotation(Vector3 eulerRotation) => Graphic.Object.Degrees = GlowGraphic.Object.Degrees = eulerRotation;

    /// <summary>
    /// The glow pictures are left out and keep their own colour.
    /// </summary>
    public void SetColor(Color color) => Well.Color = Graphic.Color = color;

    public void StartGlow() => Animator.Set("IsGlowing", true);

    public void StopGlow() => Animator.Set("IsGlowing", false);

    public void StartAnimation(SlotAnimations slotAnimation)
    {
        // A slot that is not shown drops the call, so callers may loop over inactive slots too.
        if (Object.IsShown) Animator.Trigger(slotAnimation.ToString());
    }
}
